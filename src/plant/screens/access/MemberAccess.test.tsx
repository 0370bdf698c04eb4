import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {accessEffects} from '@/organisation/effects/accessEffects';
import {plantAccessEffects} from '@/plant/effects/plantAccessEffects';
import {serve, startStore} from '@/testing/testStore';
import {MemberAccess} from './MemberAccess';

jest.mock('@/domain/parties/confirmRemoval', () => ({
  confirmRemoval: (_: string, remove: () => void) => remove(),
}));

test('members lose a plant side by side, and who is losing it is not offered again', async () => {
  const members = [
    {orgUserDto: {userInfo: {id: 31, name: 'Ada'}}},
    {orgUserDto: {userInfo: {id: 32, name: 'Ben'}}},
  ];
  serve({'/assignment/member?': {data: members, total: 2}});
  const {fetch} = globalThis;
  const removed: string[] = [];
  const fail: (() => void)[] = [];
  globalThis.fetch = async (...request) => {
    if (request[1]?.method !== 'DELETE') return fetch(...request);
    removed.push(String(request[0]).split('/').at(-1)!);
    return new Promise((_, reject) => fail.push(reject));
  };
  render(
    <Provider store={startStore(accessEffects, plantAccessEffects)}>
      <MemberAccess plantId={7} may={() => true} navigation={{} as never} />
    </Provider>,
  );

  const removal = (name: string) => screen.getByRole('button', {name: `Remove: ${name}`});
  await screen.findByText('Ada');
  for (const name of ['Ada', 'Ben']) {
    fireEvent.press(removal(name));
    expect(removal(name)).toBeDisabled();
  }
  await waitFor(() => expect(removed).toEqual(['31', '32']));
  fail[1]!();
  await waitFor(() => expect(removal('Ben')).toBeEnabled());
  expect(removal('Ada')).toBeDisabled();
  fail[0]!();
  await waitFor(() => expect(removal('Ada')).toBeEnabled());
});
