import { fireEvent, render, screen } from '@testing-library/react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppText } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { EventBus } from '@/core/state/EventBus';

import { AppTouchable, type AppTouchableProps } from './AppTouchable';
import { FeatureType, PageName, useAutomationIdGenerator } from './automationIds';

const error = new Error('broken handler');
const fail = () => {
  throw error;
};
const press = () => fireEvent.press(screen.getByRole('button'));

afterEach(() => {
  jest.restoreAllMocks();
  EventBus.unbind('crashlytics:report');
});

test.each<AppTouchableProps>([{}, { touchableNeutral: true }, { noFeedback: true }, { highlight: true }])(
  'a handler that throws becomes one crash report (%j)',
  (props) => {
    jest.spyOn(AppConfig, 'isDevMode', 'get').mockReturnValue(false);
    const report = jest.fn();
    EventBus.bind('crashlytics:report', report);
    render(<AppTouchable {...props} onPress={fail} />);
    press();
    expect(report.mock.calls).toEqual([[{ error, type: 'OnPress' }]]);
  },
);

test('a developer sees the error itself', () => {
  render(<AppTouchable onPress={fail} />);
  expect(press).toThrow(error);
});

test('automation ids leave what a screen reader says alone', () => {
  function Chat() {
    const generateAutomationId = useAutomationIdGenerator(FeatureType.CHAT, PageName.HOME_VIEW);
    const ids = { uniqueId: '42', generateAutomationId };
    return (
      <>
        <AppTouchable {...ids} role="tab" onPress={jest.fn()}>
          <AppText {...ids}>Teams</AppText>
        </AppTouchable>
        <AppButton {...ids} title="Send" onPress={jest.fn()} />
      </>
    );
  }
  render(<Chat />);

  expect(screen.getByRole('tab', { name: 'Teams' })).toHaveProp('testID', 'chat-home-screen-42-touchable');
  expect(screen.getByText('Teams')).toHaveProp('testID', 'chat-home-screen-42-text');
  expect(screen.getByRole('button', { name: 'Send' })).toHaveProp('testID', 'chat-home-screen-42-button');
  expect(screen.queryByLabelText(/42/)).toBeNull();
});
