import type { LiveStream, Reception } from '@/platform/liveVideo/LiveVideoProps';

/** Every stream is named by its sender. These parts of the names tell what it is. */
const MARKS = {
  instructorCamera: 'Instructor~~WebCam',
  instructorScreen: 'Instructor~~ScreenShare',
  participantCamera: 'Participant~~WebCam',
  participantScreen: 'Participant~~ScreenShare',
} as const;

type StreamKind = keyof typeof MARKS;

const KINDS = Object.keys(MARKS) as StreamKind[];
const SEPARATOR = '~~';

export const kindOf = ({ name }: Pick<LiveStream, 'name'>) =>
  KINDS.find((kind) => name.includes(MARKS[kind]));

export const ofKind = (streams: LiveStream[], wanted: StreamKind) =>
  streams.find((stream) => kindOf(stream) === wanted);

export const participantStreamName = (user: { userName: string; firstName: string; lastName: string }) =>
  [MARKS.participantCamera, user.userName, `${user.firstName} ${user.lastName}`].join(SEPARATOR);

/** Who sends a participant's stream. */
export function getStudentObject(name: string) {
  const kind = kindOf({ name }) === 'participantCamera' ? MARKS.participantCamera : MARKS.participantScreen;
  const [userName = '', displayName = userName] = name.replace(kind + SEPARATOR, '').split(SEPARATOR);
  return { userName, displayName };
}

/** Only the instructor is seen. While she shares her screen, it takes the place of her camera. */
export function receptionsOf(streams: LiveStream[], isVideoOff: boolean): Record<string, Reception> {
  const isScreenShared = !!ofKind(streams, 'instructorScreen');
  const receptions = streams.map((stream): [string, Reception] | undefined => {
    switch (kindOf(stream)) {
      case 'instructorCamera':
        return [stream.streamId, { withVideo: !isVideoOff, look: isScreenShared ? 'unseen' : 'cover' }];
      case 'instructorScreen':
        return [stream.streamId, { withVideo: true, look: 'contain' }];
      case 'participantScreen':
        return undefined;
      default:
        return [stream.streamId, { withVideo: false, look: 'unseen' }];
    }
  });
  return Object.fromEntries(receptions.filter((entry) => entry !== undefined));
}

type StreamNotice = 'sharingScreen' | 'mutedAudio' | 'mutedVideo' | 'mutedBoth';

/** What the learner should know about the instructor's streams. */
export function noticeOf(streams: LiveStream[]): StreamNotice | undefined {
  const { hasAudio = true, hasVideo = true } = ofKind(streams, 'instructorCamera') ?? {};
  if (ofKind(streams, 'instructorScreen')) return hasAudio ? 'sharingScreen' : 'mutedAudio';
  if (!hasAudio) return hasVideo ? 'mutedAudio' : 'mutedBoth';
  return hasVideo ? undefined : 'mutedVideo';
}
