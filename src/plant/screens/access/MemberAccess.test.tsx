/*
 * Renders the member card in a store with the access effects and presses its remove buttons
 * against prepared responses. The first test keeps the removal requests open to look at the
 * buttons in between, and the second lets a removal succeed but the following reload fail.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {accessEffects} from '@/organisation/effects/accessEffects';
import {plantAccessEffects} from '@/plant/effects/plantAccessEffects';
import {serve, startStore} from '@/testing/testStore';
import {MemberAccess} from './MemberAccess';

// Skips the confirmation and calls the removal at once, so that a press on the button leads
// straight to the request.
jest.mock('@/domain/parties/confirmRemoval', () => ({
  confirmRemoval: (_name: string, _question: string, remove: () => void) => remove(),
}));

const ada = {orgUserDto: {userInfo: {id: 31, name: 'Ada'}}};
const ben = {orgUserDto: {userInfo: {id: 32, name: 'Ben'}}};

const removal = (name: string) => screen.getByRole('button', {name: `Remove: ${name}`});

/**
 * Waits for a name from the response, because the buttons do not exist before the rows are loaded.
 */
async function open() {
  render(
    <Provider store={startStore(accessEffects, plantAccessEffects)}>
      <MemberAccess plantId={7} may={() => true} navigation={{} as never} />
    </Provider>,
  );
  await screen.findByText('Ada');
}

test('members lose a plant side by side, and who is losing it is not offered again', async () => {
  serve({'/assignment/member?': {data: [ada, ben], total: 2}});
  const {fetch} = globalThis;
  const removed: string[] = [];
  const fail: (() => void)[] = [];
  // DELETE requests stay pending until the test rejects them through `fail`. Other requests still
  // get the prepared responses.
  globalThis.fetch = async (...request) => {
    if (request[1]?.method !== 'DELETE') return fetch(...request);
    // The last part of the path is the id of the member, so a path that ends in /member/31 adds
    // '31'.
    removed.push(String(request[0]).split('/').at(-1)!);
    return new Promise((_, reject) => fail.push(reject));
  };
  await open();

  for (const name of ['Ada', 'Ben']) {
    fireEvent.press(removal(name));
    expect(removal(name)).toBeDisabled();
  }
  await waitFor(() => expect(removed).toEqual(['31', '32']));
  // Ends the later request first, to check that the state is kept per member and not for the whole
  // list.
  fail[1]!();
  await waitFor(() => expect(removal('Ben')).toBeEnabled());
  expect(removal('Ada')).toBeDisabled();
  fail[0]!();
  await waitFor(() => expect(removal('Ada')).toBeEnabled());
});

test('a list that could not be renewed says so, and offers nobody who has lost the plant', async () => {
  const answers: Record<string, unknown> = {'/member/31': {}, '/member?': {data: [ada, ben], total: 2}};
  serve(answers);
  await open();

  // Changes the object that was passed to `serve`, so the list fails from now on while the removal
  // of member 31 still succeeds.
  answers['/member?'] = 500;
  fireEvent.press(removal('Ada'));
  const bar = await screen.findByText('Loading failed. Click to try again');
  expect(removal('Ada')).toBeDisabled();
  expect(removal('Ben')).toBeEnabled();

  answers['/member?'] = {data: [ben], total: 1};
  fireEvent.press(bar);
  await waitFor(() => expect(screen.queryByText('Ada')).toBeNull());
});
