import { configure, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { buildSettings } from '@/core/state/buildSettings';
import { pickerGone, untilGone } from '@/platform/pickers/openPicker';

import { makeSandbox } from '../sandbox/makeSandbox';
import { App } from './App';

// On a cold cache the whole app is compiled on the way.
jest.setTimeout(180_000);
configure({ asyncUtilTimeout: 120_000 });

/** Nothing is laid out here, so the list must be told what the learner sees. */
async function todoCount() {
  const viewableItems = [{ key: 'todo' }];
  fireEvent(await screen.findByTestId('home-tab'), 'viewableItemsChanged', { viewableItems });
  return screen.findByText(/\(\d+\)/);
}

test('on a phone a learner signs in and sees home, also after the system has rebuilt the window', async () => {
  const sandbox = makeSandbox();
  globalThis.fetch = async (url, init) => sandbox.app.request(String(url), init);
  Object.assign(buildSettings, { SPLASHSCREEN: 'false', WORKBENCH: 'false' });
  const user = userEvent.setup();

  render(<App />);
  await user.paste(await screen.findByLabelText('User ID'), 'asha');
  await user.paste(screen.getByLabelText('Password'), 'asha1234');
  await user.press(screen.getByRole('button', { name: 'Sign in' }));

  expect(await todoCount()).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: /Home/ })).toBeSelected();
  // A browser can't set this one.
  expect(sandbox.log.to('getPagedToDoList')[0]?.headers['user-agent']).toBe('TovrinApp');

  // A touch tells that nothing of the device's lies over the app, also while that still owes its answer.
  void untilGone(new Promise(() => {}));
  fireEvent(screen.getByTestId('home-tab'), 'touchStart');
  await waitFor(() => expect(pickerGone()).toBeUndefined());

  // Android does so for a new font size or language: every component is new, every module stays as it was.
  screen.unmount();
  render(<App />);
  expect(await todoCount()).toBeOnTheScreen();
});
