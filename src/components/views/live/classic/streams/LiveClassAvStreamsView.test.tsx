import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { currentNotice } from '@/components/notice/showNotice';
import type { LiveVideoEvent, LiveVideoProps } from '@/platform/liveVideo/LiveVideoProps';

import type { LiveClassAvStreamsProps } from '../LiveClassParts';
import { LiveClassAvStreamsView } from './LiveClassAvStreamsView';

const CAMERA = 'Instructor~~WebCam~~tara';
const SCREEN = 'Instructor~~ScreenShare~~tara';

const stream = (name: string, hasAudio = true, hasVideo = true) => ({
  streamId: name,
  name,
  hasAudio,
  hasVideo,
});

const calls: unknown[][] = [];
const heard = (name: string) => calls.filter(([each]) => each === name).map(([, ...values]) => values);
const notices = () => heard('onReceiveAVMessage').flat();
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values]);

const props: LiveClassAvStreamsProps = {
  avKey: '1',
  avSessionId: 'av-1',
  avToken: 'token',
  user: { userName: 'asha', userId: 1, firstName: 'Asha', lastName: 'Rao', email: '', dbPointer: 'acme' },
  publishStudentAudio: false,
  publishStudentVideo: false,
  whiteboardArea: { x: 0, y: 146, width: 390, height: 400 },
  onStreamStatusUpdate: (text, code) => note('onStreamStatusUpdate')(text, code),
  onReceiveAVMessage: note('onReceiveAVMessage'),
  onScreenShare: note('onScreenShare'),
  onInstructorStreamDestoryed: note('onInstructorStreamDestoryed'),
  onParticipantStreamPublish: note('onParticipantStreamPublish'),
  onParticipantStreamDestroy: note('onParticipantStreamDestroy'),
  onSessionConnected: note('onSessionConnected'),
  onAVSessionDisconnected: note('onAVSessionDisconnected'),
};

const video = () => screen.getByTestId('live-video').props as LiveVideoProps;
const happens = (...events: LiveVideoEvent[]) =>
  act(() => events.forEach((event) => void fireEvent(screen.getByTestId('live-video'), 'event', event)));
const begins = (...names: Parameters<typeof stream>) =>
  happens({ type: 'streamCreated', stream: stream(...names) }, { type: 'receiving' });
const changes = (...names: Parameters<typeof stream>) =>
  happens({ type: 'streamChanged', stream: stream(...names) });
const ends = (name: string) => happens({ type: 'streamDestroyed', stream: stream(name) });

beforeEach(async () => {
  calls.length = 0;
  await render(<LiveClassAvStreamsView {...props} />);
});

test.each([
  [true, true, ''],
  [false, true, 'Instructor has muted audio'],
  [true, false, 'Instructor has muted video'],
  [false, false, 'Instructor has muted both audio and video'],
])('with sound %s and picture %s the notice reads "%s"', async (hasAudio, hasVideo, notice) => {
  await begins(CAMERA, hasAudio, hasVideo);
  expect(notices()).toEqual([notice]);
  expect(heard('onStreamStatusUpdate')).toEqual([
    ['Connecting', 0],
    ['Receiving', 1],
  ]);
});

test('a shared screen takes the place of the camera, which is heard on and comes back', async () => {
  await begins(CAMERA);
  await begins(SCREEN);
  expect(video().receptions).toEqual({
    [CAMERA]: { withVideo: true, look: 'unseen' },
    [SCREEN]: { withVideo: true, look: 'contain' },
  });
  await changes(CAMERA, false);
  await changes(CAMERA);
  await ends(SCREEN);
  expect(video().receptions).toEqual({ [CAMERA]: { withVideo: true, look: 'cover' } });
  expect(heard('onScreenShare')).toEqual([[true], [false]]);
  const sharing = 'Instructor sharing screen';
  expect(notices()).toEqual(['', sharing, 'Instructor has muted audio', sharing, '']);
});

test('participants are heard and announced, never seen; their screens are left out', async () => {
  await begins('Participant~~WebCam~~kenji~~Kenji Watanabe');
  expect(currentNotice()?.text).toBe('Participant Kenji Watanabe has started speaking');
  await begins('Participant~~ScreenShare~~noor~~Noor Haddad');
  expect(Object.values(video().receptions)).toEqual([{ withVideo: false, look: 'unseen' }]);
  await ends('Participant~~WebCam~~kenji~~Kenji Watanabe');
  expect(currentNotice()?.text).toBe('Participant Kenji Watanabe has stopped speaking');
});

test('a picture that the learner has switched off stays off when somebody else begins', async () => {
  await begins(CAMERA);
  for (const hint of ['Tap again to turn off video...', 'Tap to turn on video...']) {
    await fireEvent.press(screen.getByRole('button'));
    expect(screen.getByText(hint)).toBeOnTheScreen();
  }
  await begins('Participant~~WebCam~~kenji~~Kenji Watanabe');
  expect(video().receptions[CAMERA]?.withVideo).toBe(false);
  for (let tap = 0; tap < 2; tap++) await fireEvent.press(screen.getByRole('button'));
  expect(video().receptions[CAMERA]?.withVideo).toBe(true);
});

test('a drop and the end of her camera are told once', async () => {
  await begins(CAMERA);
  expect(screen.queryByText('Fetching live video broadcast')).toBeNull();
  await happens({ type: 'disconnected' });
  expect(screen.getByText('Reconnecting...')).toBeOnTheScreen();
  await ends(CAMERA);
  await ends(CAMERA);
  expect([heard('onAVSessionDisconnected'), heard('onInstructorStreamDestoryed')]).toEqual([[[]], [[]]]);
  expect(heard('onStreamStatusUpdate').at(-1)).toEqual(['Not Receiving', 2]);
});

test('the learner speaks under a name of her own', async () => {
  expect(video().published).toBeUndefined();
  await screen.rerender(<LiveClassAvStreamsView {...props} publishStudentAudio />);
  expect(video().published).toEqual({ name: 'Participant~~WebCam~~asha~~Asha Rao', withVideo: false });
});
