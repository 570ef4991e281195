import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';

import { ReadMoreHtmlView } from './ReadMoreHtmlView';

const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a short text shows whole and as it was typed', () => {
  render(<ReadMoreHtmlView numberOfLines={2}>{'One\ntwo\n<b>three</b> &amp; four'}</ReadMoreHtmlView>);
  expect(screen.getByText('One two <b>three</b> &amp; four')).toBeTruthy();
  expect(screen.queryByText('Read More')).toBeNull();
});

test.each([
  ['Comment', 'Comment'],
  [undefined, 'Read More'],
])('a long plain text titled %s opens in an alert', (viewMoreTitle, title) => {
  const show = jest.spyOn(AppAlert, 'show').mockReturnValue();
  const message = 'Clear and to the point.\n'.repeat(8);
  render(
    <ReadMoreHtmlView numberOfLines={2} viewMoreTitle={viewMoreTitle}>
      {message}
    </ReadMoreHtmlView>,
  );
  fireEvent.press(screen.getByText('Read More'));
  expect(show).toHaveBeenCalledWith({ title, message, isCancelable: true });
});

test.each([
  ['p', 150],
  ['h3', 70],
])('HTML in a %s is cut after %i letters, and opens whole in a box', async (tag, letters) => {
  const text = 'x'.repeat(200);
  render(
    <ReadMoreHtmlView isHtml numberOfLines={2} viewMoreTitle="Ladders">
      {`<${tag}>${text}</${tag}>`}
    </ReadMoreHtmlView>,
  );
  expect(screen.getByText(`${text.slice(0, letters)}…`)).toBeTruthy();

  fireEvent.press(screen.getByText('Read More'));
  await pass();
  expect(screen.getByText(text)).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Close'));
  await pass();
  expect(screen.queryByText('Ladders')).toBeNull();
});
