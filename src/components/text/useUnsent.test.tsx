import { renderHook } from '@testing-library/react-native';
import { signIn } from '@test/signIn';

import { useUnsent } from './useUnsent';

const open = (composer = 'chat 7', options = { outlivesApp: true }) =>
  renderHook(() => useUnsent(composer, options)).result.current;

beforeEach(() => signIn());

test('what was begun is on the device, for its writer and composer alone, until it is sent', async () => {
  open().keep({ text: 'ه' });
  open().keep({ text: 'هل وصلت؟' });
  expect(await open().begunEarlier()).toEqual({ text: 'هل وصلت؟' });
  expect(await open('chat 8').begunEarlier()).toBeNull();

  signIn({ user: { userId: 1002, userName: 'mateo' } });
  expect([open().begun(), await open().begunEarlier()]).toEqual([undefined, null]);

  signIn();
  open().forget();
  expect([open().begun(), await open().begunEarlier()]).toEqual([undefined, null]);
});

test('files stay off the device, and so does what isn’t to outlive the app', async () => {
  open('comment 7').keep({ text: 'With a photo', files: [{}] });
  expect(open('comment 7').begun()).toHaveProperty('files');
  expect(await open('comment 7').begunEarlier()).toEqual({ text: 'With a photo' });
  open('comment 7').keep({ text: ' ', files: [{}] });
  expect(await open('comment 7').begunEarlier()).toBeNull();

  open('edit 7', { outlivesApp: false }).keep({ text: 'New words' });
  expect(await open('edit 7').begunEarlier()).toBeNull();
});

test('a refusal brings a text back, but not over another that was begun meanwhile', () => {
  open().bringBack({ text: 'One' });
  open().bringBack({ text: 'Two' });
  expect(open().begun()).toEqual({ text: 'One' });
});
