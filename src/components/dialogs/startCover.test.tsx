import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, ScrollView, TextInput } from 'react-native';

import { NoticeHost } from '@/components/notice/NoticeHost';
import { dismissNotice, showNotice } from '@/components/notice/showNotice';
import { Pager } from '@/components/pager/Pager';
import { Announcement } from '@/components/text/Announcement';
import { AppText } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { layStartCover } from '@/platform/app/startCover';
import { pressBack } from '@/platform/back/backHandlers';
import { useBack } from '@/platform/back/useBack';

import { AlertHost } from './AlertHost';
import { AppAlert } from './AppAlert';
import { ModalBox } from './ModalBox';
import { useIsModalOpen } from './openModals';

const pass = (ms = 400) => act(() => jest.advanceTimersByTime(ms));

test('what comes up beneath the cover of the start waits for its end, and then has all its time', () => {
  jest.useFakeTimers();
  const speak = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const goBack = jest.fn(() => true);
  let isModalOpen = false;

  function Screen() {
    useBack(goBack);
    isModalOpen = useIsModalOpen();
    return (
      <>
        <AppTextInput autoFocus />
        <Announcement text="Loading" />
        <Pager loop turnEveryMs={2000} items={['First', 'Second']} renderPage={() => null} />
        <NoticeHost />
        <AlertHost />
        <ModalBox isOpen>
          <AppText>A pop-up</AppText>
        </ModalBox>
      </>
    );
  }
  const shown = () => [
    ...['A notice', 'An alert', 'A pop-up'].filter((text) => screen.queryByText(text)),
    ...(screen.UNSAFE_getByType(TextInput).props.autoFocus ? ['The keyboard'] : []),
  ];

  const turn = jest.mocked(ScrollView.prototype.scrollTo);
  const lift = layStartCover();
  showNotice({ text: 'A notice', duration: 'short' });
  render(<Screen />);
  act(() => AppAlert.show({ message: 'An alert' }));
  pass(3000);
  expect([shown(), isModalOpen, speak.mock.calls, turn.mock.calls]).toEqual([[], true, [], []]);
  // Nobody uses the press up, so it leaves the app.
  expect([pressBack(), goBack.mock.calls]).toEqual([false, []]);

  act(lift);
  pass();
  pass();
  expect(shown()).toEqual(['A notice', 'An alert', 'A pop-up', 'The keyboard']);

  act(dismissNotice);
  jest.useRealTimers();
});
