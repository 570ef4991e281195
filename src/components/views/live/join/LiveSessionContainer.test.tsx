import { fakeNavigator } from '@test/navigator';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AppText } from '@/components/text/AppText';
import { EventBus } from '@/core/state/EventBus';
import { Partners } from '@/core/tables/partners';

import type { LiveClassV1View } from '../classic/LiveClassV1View';
import type { LiveSessionWebView } from '../session/LiveSessionWebView';
import { LiveSessionContainer } from './LiveSessionContainer';
import type { LiveSessionContainerProps } from './LiveSessionContainerProps';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// Its last report goes out two minutes after the end.
jest.mock('../session/LiveSessionTracker');
jest.mock('../session/LiveSessionWebView', () => ({
  LiveSessionWebView: (props: Parameters<typeof LiveSessionWebView>[0]) => mockText(props.pondrelToken),
}));
jest.mock('../classic/LiveClassV1View', () => ({
  LiveClassV1View: (props: Parameters<typeof LiveClassV1View>[0]) =>
    mockText(`${props.whiteBoardUrl} ${props.appUser.userName}`),
}));
const mockText = (text: string) => <AppText>{text}</AppText>;

const WAITING = 'Please wait till we validate...';
const endLiveClass = jest.fn();

async function join(props: Partial<LiveSessionContainerProps>) {
  const { navigation, opened } = fakeNavigator();
  render(
    <LiveSessionContainer
      liveClassUrl=""
      route={{ key: 'LiveModuleView' }}
      {...{ navigation, endLiveClass }}
      {...props}
    />,
  );
  await act(async () => {});
  return opened;
}

beforeEach(() => {
  jest.clearAllMocks();
  signIn();
});

test('a live module whose address fails can be tried again, or left', async () => {
  const answers = [() => status(500), () => status(204), () => ({ presentUrl: 'room-104' })];
  stubServer({ 'getLiveSessionUrl?moduleId=104': () => answers.shift()!() });
  await join({ moduleCourseType: Partners.TOVRIN_LIVE_V2, moduleId: 104 });
  fireEvent.press(await screen.findByText('Try Again'));
  fireEvent.press(await screen.findByRole('button', { name: 'Back' }));
  expect(endLiveClass).toHaveBeenCalledTimes(1);
  fireEvent.press(await screen.findByText('Try Again'));
  expect(await screen.findByText('room-104')).toBeOnTheScreen();
});

test.each([
  ['a classic class', Partners.TOVRIN],
  ['a class of which nobody says who holds it', 0],
])("%s opens with its address's information", async (_, moduleCourseType) => {
  const sent = stubServer({
    parseSession: () => ({
      userInfo: { participantUniqueName: 'asha', dbPointer: 'acme' },
      sessionDetails: { sessionId: 7 },
    }),
  });
  await join({
    moduleCourseType,
    liveClassUrl: 'https://live.example/joinsession.html?q=a?q=b',
  });
  expect(await screen.findByText('https://live.example/livesessionmobile.html asha')).toBeOnTheScreen();
  expect(JSON.parse(sent[0]!.body!)).toEqual({
    sessionInfoParamString: 'a?q=b',
    uniqueId: expect.any(Number),
  });
});

test('an unknown partner leaves a way back', async () => {
  await join({ moduleCourseType: 1 });
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(endLiveClass).toHaveBeenCalledTimes(1);
});

test.each([
  [
    'with the fields of the learner',
    () => [{ userDefinedFields: [{ fieldName: 'Region', fieldValue: 'West' }] }],
  ],
  ['also when the fields fail', () => status(500)],
])("a provider's session is handed over, %s", async (_, getUDFOfUsers) => {
  stubServer({ getUDFOfUsers });
  const onJoin = jest.fn();
  const unbind = EventBus.bind('liveClass:joinPondrelSession', onJoin);
  const opened = await join({ providerSessionId: 'batch-1391-1' });
  expect(screen.getByText(WAITING)).toBeOnTheScreen();
  await act(() => new Promise((done) => setTimeout(done, 50)));
  expect(onJoin).toHaveBeenCalledWith(
    expect.objectContaining({
      providerSessionId: 'batch-1391-1',
      userUdfFields: getUDFOfUsers() instanceof Response ? undefined : { region: 'West' },
    }),
  );
  expect(opened).toMatchObject([{ type: 'RESET', routes: [{ name: 'HomeView' }] }]);
  unbind();
});
