/*
 * Renders the member card in a test store with the access effects and mocked responses, and
 * operates it through its accessible button names. One test follows two removals that overlap and
 * both fail. The other covers a removal that succeeds although the list cannot be loaded again
 * afterwards.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {accessChangeEffects} from '@/organisation/effects/accessChangeEffects';
import {plantAccessEffects} from '@/plant/effects/plantAccessEffects';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {MemberAccessCard} from './MemberAccessCard';

// Replaces the confirmation dialog by a direct call of the removal, so the tests need no extra
// press.
jest.mock('@/domain/parties/confirmAccessRemoval', () => ({
  confirmAccessRemoval: (_name: string, _question: string, remove: () => void) => remove(),
}));

/**
 * Contains only the fields that the card needs for a row. There is no role, so the row shows none.
 */
const ada = {orgUserDto: {userInfo: {id: 31, name: 'Ada'}}};
const ben = {orgUserDto: {userInfo: {id: 32, name: 'Ben'}}};

const getRemoveButton = (name: string) => screen.getByRole('button', {name: `Remove: ${name}`});

/**
 * Returns only when the first member is visible. Before that, the card shows its loading state and
 * has no buttons to press.
 */
async function open() {
  render(
    <Provider store={createTestStore(accessChangeEffects, plantAccessEffects)}>
      <MemberAccessCard plantId={7} may={() => true} navigation={{} as never} />
    </Provider>,
  );
  await screen.findByText('Ada');
}

test('removes members in parallel, and disables the button of each member until the request has ended', async () => {
  mockResponses({'/assignment/member?': {data: [ada, ben], total: 2}});
  const {fetch} = globalThis;
  const removed: string[] = [];
  const fail: (() => void)[] = [];
  // Records each DELETE and keeps its promise pending, so the test decides when and in which order
  // the requests fail. Everything else is passed to the mocked fetch.
  globalThis.fetch = async (...request) => {
    if (request[1]?.method !== 'DELETE') return fetch(...request);
    removed.push(String(request[0]).split('/').at(-1)!);
    return new Promise((_, reject) => fail.push(reject));
  };
  await open();

  for (const name of ['Ada', 'Ben']) {
    fireEvent.press(getRemoveButton(name));
    expect(getRemoveButton(name)).toBeDisabled();
  }
  // The second id arrives although the first request is still open, which shows that removals do
  // not wait for each other.
  await waitFor(() => expect(removed).toEqual(['31', '32']));
  // Index 1 is the request for Ben. Its failure must enable his button again and leave the one for
  // Ada disabled.
  fail[1]!();
  await waitFor(() => expect(getRemoveButton('Ben')).toBeEnabled());
  expect(getRemoveButton('Ada')).toBeDisabled();
  fail[0]!();
  await waitFor(() => expect(getRemoveButton('Ada')).toBeEnabled());
});

test('if the member list cannot be reloaded, it offers a retry, and the button of the removed member stays disabled', async () => {
  const responses: Record<string, unknown> = {'/member/31': {}, '/member?': {data: [ada, ben], total: 2}};
  mockResponses(responses);
  await open();

  // The mock reads this object at the time of a request, so the new value applies to the reload
  // after the removal but not to the first load.
  responses['/member?'] = 500;
  fireEvent.press(getRemoveButton('Ada'));
  const bar = await screen.findByText('Loading failed. Click to try again');
  expect(getRemoveButton('Ada')).toBeDisabled();
  expect(getRemoveButton('Ben')).toBeEnabled();

  // Lets the retry succeed without Ada, after which her row has to disappear.
  responses['/member?'] = {data: [ben], total: 1};
  fireEvent.press(bar);
  await waitFor(() => expect(screen.queryByText('Ada')).toBeNull());
});
