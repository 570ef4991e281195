/*
 * Runs the teacher's side of a live class over the broker. On opening, the instructor joins,
 * listens on the session's channel, her own and one for instructors, and announces the session to
 * the organisation. From then on she logs what she hears and answers two things: isSessionLive
 * brings the announcement, and a participant's request brings the backlog. The returned object
 * lets a caller speak as anybody in the class and finally end it.
 */
import type { BrokerFrame } from '@/platform/pubSub/BrokerFrames';

import type { classicSession } from '../records/liveSessions';
import { userNamed } from '../records/users';
import type { SandboxState } from './routeGroup';

export const Actions = {
  JOIN_SESSION: 2,
  REQUEST_BACKLOG: 3,
  SEND_BACKLOG: 4,
  AUDIO_VIDEO: 23,
  END_SESSION: 33,
  MICROPHONE: 34,
  CHAT_MESSAGE: 42,
  BLOCK_CHAT: 57,
  QUICK_POLL: 58,
  START_BROADCAST: 68,
  STOP_BROADCAST: 69,
  BACKLOG_FOR_MOBILE: 1600,
} as const;

/** Longer messages go in pieces, of as many characters each. */
const MAX_LENGTH = 6000;

export interface Sending {
  /** Anybody can send anything: the apps must tell who may. */
  from?: string;
  /** To this user alone. */
  to?: string;
  /** Kept for those who join later. */
  isKept?: boolean;
}

interface HeardMessage {
  publisher: string;
  channel: string;
  message: Record<string, unknown>;
}

export type ClassicClass = ReturnType<typeof openClassicClass>;

/** Tara teaches in the classic class. She tells the organisation, later each app that asks, and stays on the channels. */
export function openClassicClass(
  { broker, records }: SandboxState,
  batch: NonNullable<ReturnType<typeof classicSession>>,
) {
  const { liveSessionId: sessionId } = batch;
  const organisation = records.organisation.dbPointer.toLowerCase();
  const sessionChannel = `tovrinlive.${organisation}${sessionId}`;
  // This is also the person's uuid at the broker, so the publisher of a frame is itself the
  // channel to answer on.
  const channelOf = (userName: string) => organisation + userName;
  const lastSaveTime = Date.now();
  const heard: HeardMessage[] = [];
  const people = new Map<string, ReturnType<typeof enter>>();

  function enter(userName: string, hear: (frame: BrokerFrame) => void = () => {}) {
    const person = broker.join(channelOf(userName), hear);
    const state = { isTeacher: userName === 'tara', uniqueIdentifer: Date.now() };
    // Subscribed in two calls, because a subscription covers all channels of its call and the
    // state belongs to the session's channel alone.
    person.subscribe([sessionChannel], { state });
    person.subscribe([channelOf(userName)]);
    people.set(userName, person);
    return person;
  }

  // The listener uses instructor, which is assigned only when enter returns. That works because
  // enter subscribes without since, so no old frame is replayed meanwhile.
  const instructor = enter('tara', (frame) => {
    // The broker brings her own messages back to her, and heard is for what others say.
    if (frame.type !== 'message' || frame.publisher === channelOf('tara')) return;
    const { publisher, channel } = frame;
    // Null becomes an empty object, so that the fields below can be read.
    const message = Object(frame.message) as HeardMessage['message'];
    heard.push({ publisher, channel, message });
    if (message.isSessionLive) announce(publisher);
    if (message.action === Actions.BACKLOG_FOR_MOBILE && isParticipant(message.userObject))
      instructor.publish(publisher, backlog());
  });
  instructor.subscribe([`${organisation}instructor`]);
  announce(organisation);

  function announce(channel: string) {
    instructor.publish(channel, batch);
    instructor.publish(channel, { action: Actions.JOIN_SESSION, session: { id: sessionId } });
  }

  function backlog() {
    const { userName, firstName, lastName } = userNamed(records.users, 'tara');
    return {
      action: Actions.SEND_BACKLOG,
      teacherName: userName,
      teacherDisplayName: `${firstName} ${lastName}`,
      lastSaveTime,
    };
  }

  return {
    sessionId,
    channelOf,
    /** What the apps have told the instructor, or the whole class. */
    heard,
    tell(message: object, { from = 'tara', to, isKept }: Sending = {}) {
      // Somebody new joins at their first message and stays until the end.
      const person = people.get(from) ?? enter(from);
      const channel = to ? channelOf(to) : sessionChannel;
      for (const piece of piecesOf(message, channel))
        if (isKept) person.publishForGood(channel, piece);
        else person.publish(channel, piece);
    },
    end() {
      const message = { action: Actions.END_SESSION, sessionId };
      for (const channel of [sessionChannel, organisation]) instructor.publish(channel, message);
      people.forEach((person) => person.leave());
    },
  };
}

/** As the app describes itself: a JSON text. */
function isParticipant(userObject: unknown) {
  const { userName, displayName, clientShortName, fromMobileDevice } = JSON.parse(String(userObject));
  return !!(userName && displayName && clientShortName && fromMobileDevice);
}

function piecesOf(message: object, channelId: string): object[] {
  // The encoded text with its channel decides whether to cut, but the cuts count the characters of
  // the plain JSON. A JSON text of 13000 characters gives pieces of 6000, 6000 and 1000, numbered
  // 1/3 to 3/3 and sharing one mi. One with 3000 Hindi letters, each nine characters when encoded,
  // is over the limit yet goes as a single piece, 1/1.
  if (encodeURIComponent(JSON.stringify({ channel: channelId, message })).length < MAX_LENGTH)
    return [message];
  const text = JSON.stringify(message);
  const count = Math.ceil(text.length / MAX_LENGTH);
  const mi = Date.now();
  return Array.from({ length: count }, (_, index) => ({
    channelId,
    data: text.slice(index * MAX_LENGTH, (index + 1) * MAX_LENGTH),
    mi,
    idx: `${index + 1}/${count}`,
  }));
}
