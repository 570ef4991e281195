import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { EventBus } from '@/core/state/EventBus';
import { closeInAppBrowser, isInAppBrowserAvailable, openInAppBrowser } from '@/platform/links/inAppBrowser';
import { openLink } from '@/platform/links/openLink';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AlertHost } from '@/components/dialogs/AlertHost';
import { InAppBrowser } from './InAppBrowser';

const PAGE = 'https://partner.example/courses?id=1';
const onClose = jest.fn();

async function expectAlert(url: string, message: string) {
  render(<AlertHost />);
  await act(() => InAppBrowser.openUrl(url, {}, onClose));
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: /^ok$/i }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('options replace only the settings of their name, and the closing is reported', async () => {
  await InAppBrowser.openUrl(` ${PAGE}\n`, { dismissButtonStyle: 'close' }, onClose);
  expect(openInAppBrowser).toHaveBeenCalledWith(
    PAGE,
    expect.objectContaining({ dismissButtonStyle: 'close', toolbarColor: CurrentTheme.Theme.PRIMARYCOLOR }),
  );
  expect(onClose).toHaveBeenCalledWith({ type: 'cancel' });
});

test('the page makes way for what a tapped notification or a link opens', async () => {
  let answer!: (result: { type: string }) => void;
  jest.mocked(openInAppBrowser).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const closed = InAppBrowser.openUrl(PAGE);
  await jest.advanceTimersByTimeAsync(0);
  EventBus.fire('ledBack');
  expect(closeInAppBrowser).toHaveBeenCalledTimes(1);

  answer({ type: 'cancel' });
  await closed;
  EventBus.fire('ledBack');
  expect(closeInAppBrowser).toHaveBeenCalledTimes(1);
});

test('without an in-app browser the device gets the address, and no closing is reported', async () => {
  jest.mocked(isInAppBrowserAvailable).mockResolvedValueOnce(false);
  await InAppBrowser.openUrl(PAGE, {}, onClose);
  expect(openLink).toHaveBeenCalledWith(PAGE);
  expect(openInAppBrowser).not.toHaveBeenCalled();
  expect(onClose).not.toHaveBeenCalled();
});

test.each(['javascript:alert(1)', 'data:text/html,<p>', 'intent://scan#Intent;end', 'partner.example', ''])(
  '"%s" is never opened',
  async (url) => {
    await expectAlert(url, 'This link cannot be opened.');
    expect(openInAppBrowser).not.toHaveBeenCalled();
    expect(openLink).not.toHaveBeenCalled();
  },
);

test.each(['https://learn_hub.example/a', 'https://例え.テスト/講座', 'http://[::1]:8080/'])(
  '%s opens',
  async (url) => {
    await InAppBrowser.openUrl(url);
    expect(openInAppBrowser).toHaveBeenCalledWith(url, expect.anything());
  },
);

test('a browser that fails shows its message', async () => {
  jest.mocked(openInAppBrowser).mockRejectedValueOnce(new Error('No activity found'));
  await expectAlert(PAGE, 'No activity found');
});

test('a device with no browser at all says so', async () => {
  jest.mocked(isInAppBrowserAvailable).mockResolvedValueOnce(false);
  jest.mocked(openLink).mockResolvedValueOnce(false);
  await expectAlert(PAGE, 'This link cannot be opened.');
});
