/*
 * Checks the multipart body that `uploadImage` sends, including its line breaks. The file content
 * is mocked as a text that contains the path, while the form and its encoder are the real ones for
 * phones. Each row gives a picture and the file name and type expected in the header of its part.
 */
import {mockResponses} from '@/testing/testStore';
import {uploadImage} from './uploadService';

jest.mock('expo-file-system', () => ({
  File: jest.fn(path => ({bytes: async () => new TextEncoder().encode(`content of ${path}`)})),
}));
/** The `FormData` of phones, and the function that encodes it for `fetch`. */
const {default: PhoneForm} = jest.requireActual('react-native/Libraries/Network/FormData');
// `uploadImage` looks up `FormData` when it is called, so it is early enough to replace the global
// after the import.
globalThis.FormData = jest.requireActual('expo/src/winter/FormData').installFormDataPatch(PhoneForm);
const {convertFormDataAsync} = jest.requireActual('expo/src/winter/fetch/convertFormData');

test.each([
  [
    'gets its name and type from its path',
    {path: 'file:///a/IMG_1.PNG', fileName: 'cover'},
    'IMG_1.PNG',
    'image/png',
  ],
  [
    'gets the name that the caller passes if this name has an extension',
    {path: 'file:///a/b', fileName: 'roof.gif'},
    'roof.gif',
    'image/gif',
  ],
  [
    'gets the type that the caller passes',
    {path: 'blob:http://host/5f1c', fileType: 'image/png'},
    '5f1c',
    'image/png',
  ],
  [
    'gets the type JPEG if the extension is unknown',
    {path: 'file:///a/roof.webp'},
    'roof.webp',
    'image/jpeg',
  ],
  [
    'is named after the current time if the path has no file name',
    {path: 'file:///a/'},
    '1700000000000.jpg',
    'image/jpeg',
  ],
])('an uploaded image %s', async (_, picture, name, type) => {
  // A path that ends in a slash gets its name from the clock, which must therefore stand still.
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  const requests = mockResponses({'/store-s/v2/uploadObject': {url: 'https://pictures/1'}});

  expect(await uploadImage(picture)).toEqual({status: true, data: {url: 'https://pictures/1'}});

  // The fixed boundary `edge` allows the whole body to be compared as one text.
  const {body} = await convertFormDataAsync(requests[0]?.options.body, 'edge');
  expect(new TextDecoder().decode(body)).toBe(
    `--edge\r\ncontent-disposition: form-data; name="file"; filename="${name}"\r\ncontent-type: ${type}\r\n\r\n` +
      `content of ${picture.path}\r\n--edge--\r\n`,
  );
});
