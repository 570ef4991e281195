/*
 * Drives the language switcher as a user would: open the list, pick a row, wait for the box to go.
 * The tests then look at the button's code, the callback, the loaded texts and the stored flag.
 * Language, edition and flag are global and outlive a test, so they are set anew before each one.
 */
import {
  act,
  fireEvent,
  render,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import { createRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { NoticeHost } from '@/components/notice/NoticeHost';
import { buildSettings } from '@/core/state/buildSettings';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { stubServer } from '@test/server';
import { makeSandbox } from '../../../sandbox/makeSandbox';

import { LanguageSwitcher } from './LanguageSwitcher';

beforeEach(async () => {
  // An edition with three languages. It is a plain assignment, which `restoreAllMocks` doesn't
  // undo, and the last test changes it.
  buildSettings.ENV = 'cubalum';
  CurrentLanguage.languageKey = 'en';
  // The first sign-in case leaves the flag true, and the second expects false.
  await CurrentLanguage.setLangSwitchedInLogin(false);
});
afterEach(() => jest.restoreAllMocks());

/**
 * `current` is the code on the button. After a switch the button's name has changed, so a second
 * pick must pass the new one or the query throws.
 */
async function pick(label: string, current = 'EN') {
  fireEvent.press(screen.getByRole('button', { name: `Change Language, ${current}` }));
  fireEvent.press(await screen.findByRole('radio', { name: label }));
}
/**
 * Must be called while the box is still open: the wait fails at once if there is nothing to be
 * removed.
 */
const untilClosed = () => waitForElementToBeRemoved(() => screen.queryByTestId('appModal'));

test.each([true, false])(
  'a pick shows the loader, then reports it; on the organisation sign-in: %j',
  async (isOrganizationLogin) => {
    stubServer();
    const onChangeLanguage = jest.fn();
    render(
      <LanguageSwitcher isOrganizationLogin={isOrganizationLogin} onChangeLanguage={onChangeLanguage} />,
    );

    await pick('Français');
    expect(screen.getByText('Changing Language')).toBeOnTheScreen();
    await untilClosed();

    // Comparing the whole list of calls checks the number as well as the argument, which is the
    // language's key and not its label.
    expect(onChangeLanguage.mock.calls).toEqual([['fr']]);
    expect(screen.getByText('FR')).toBeOnTheScreen();
    expect(CurrentLanguage.isLangSwitchedInLogin).toBe(isOrganizationLogin);
  },
);

test('picking the current language only closes the list', async () => {
  stubServer();
  const onChangeLanguage = jest.fn();
  render(<LanguageSwitcher onChangeLanguage={onChangeLanguage} />);
  await pick('English (UK)');
  await untilClosed();
  expect(onChangeLanguage).not.toHaveBeenCalled();
});

test('a language whose texts got lost on the way comes when it is picked once more', async () => {
  const { app, orders } = makeSandbox();
  stubServer({ '/AppContent/': ({ url }) => app.request(url) });
  // The texts of the first pick can't be fetched. The button moves on to FR all the same, while
  // the texts stay English.
  orders.fail('manifest.json');
  render(<LanguageSwitcher />);
  await pick('Français');
  await untilClosed();
  expect(texts().common.yesText).toBe('Yes');

  // French is already current here, so picking the current language does more than close the list
  // when its texts are missing.
  await pick('Français', 'FR');
  await waitFor(() => expect(texts().common.yesText).toBe('Oui'));
});

test("a choice that can't be stored ends the loader, says so, and can be made again", async () => {
  // Fails at each call until `afterEach` restores it. The notice needs the `NoticeHost` below to
  // appear in.
  jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('The disk is full'));
  const onChangeLanguage = jest.fn();
  render(
    <>
      <LanguageSwitcher onChangeLanguage={onChangeLanguage} />
      <NoticeHost />
    </>,
  );

  await pick('Français');
  await untilClosed();
  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  expect(onChangeLanguage).not.toHaveBeenCalled();

  // The button still says EN and the list still marks English, so the failed choice has left
  // nothing behind.
  fireEvent.press(screen.getByText('EN'));
  expect(await screen.findByRole('radio', { checked: true })).toHaveTextContent('English (UK)');
});

test('without its globe, the owner opens the list', async () => {
  const list = createRef<ModalHandle>();
  render(<LanguageSwitcher hideIcon ref={list} />);
  // The list isn't drawn either until it is opened.
  expect(screen.toJSON()).toBeNull();

  // `open` is called from outside React's events, so `act` is needed to have its update applied.
  act(() => list.current?.open());
  expect(await screen.findAllByRole('radio')).toHaveLength(3);
});

test('an edition with English alone shows nothing', () => {
  buildSettings.ENV = 'dohefe';
  render(<LanguageSwitcher />);
  expect(screen.toJSON()).toBeNull();
});
