import { avSessionOf } from '../records/liveSessions';
import { userNamed } from '../records/users';
import { Actions, type Sending } from './classicClass';
import type { SandboxState } from './routeGroup';

const POLL_ID = 'poll-1';

/** What is said in the running classic class: by Tara, unless `from` names somebody else. */
export function makeClassicClassOrders(state: SandboxState) {
  function classNow() {
    for (const { classicClass } of state.records.runningSessions.values())
      if (classicClass) return classicClass;
    throw new Error('No classic class is running: startLiveSession(132) begins one.');
  }

  const tellClass = (message: object, sending?: Sending) => classNow().tell(message, sending);

  return {
    /** Any message of the class's channels. */
    tellClass,

    /** In the public chat, or privately with `to`. Those who join later read the public chat too. */
    writeInClass(text: string, { from = 'tara', to }: Sending = {}) {
      const { userName, firstName, lastName } = userNamed(state.records.users, from);
      const { sessionId, channelOf } = classNow();
      const time = Date.now();
      const displayName = `${firstName} ${lastName}`;
      const owner = { userName, userType: 2, displayName };
      const chatMessage = {
        message: text,
        messageId: `${userName}${time}`,
        time,
        messageType: 1,
        isSelf: true,
        author: { displayName, userName, socketId: channelOf(userName) },
      };
      const room = to
        ? { chatRoomId: `${userName},${to}`, roomType: 2, roomOwner: owner, roomUsers: [owner] }
        : { chatRoomId: 'PUBLIC', roomType: 1, roomOwner: { userName } };
      tellClass({ ...room, action: Actions.CHAT_MESSAGE, chatMessage, sessionId }, { from, to, isKept: !to });
    },

    askClass: (question: string, sending?: Sending) =>
      tellClass({ action: Actions.QUICK_POLL, isLaunch: true, identifier: POLL_ID, question }, sending),

    switchMicrophone: (isStart = true, { from, to = 'asha' }: Sending = {}) =>
      tellClass({ action: Actions.MICROPHONE, isStart, disableMic: false }, { from, to }),

    blockClassChat: (isBlocked = true, sending?: Sending) =>
      tellClass({ action: Actions.BLOCK_CHAT, chatRoomId: 'PUBLIC', isBlocked }, sending),

    /** The picture itself comes from the page /pages/instructor/. */
    broadcast(
      isOn = true,
      { from, ...switches }: Sending & { disableMic?: boolean; hideMicIcon?: boolean } = {},
    ) {
      const start = {
        audioVideoAction: Actions.START_BROADCAST,
        avSessionId: avSessionOf(classNow().sessionId),
        disableMic: false,
        hideMicIcon: false,
        ...switches,
      };
      const change = isOn ? start : { audioVideoAction: Actions.STOP_BROADCAST };
      tellClass({ action: Actions.AUDIO_VIDEO, ...change }, { from, isKept: true });
    },

    /** Technical support joins, and takes the instructor's place among those whom a learner can write to. */
    joinAsSupport(userName = 'kenji') {
      const { firstName, lastName } = userNamed(state.records.users, userName);
      const userObject = { userName, userType: 3, displayName: `${firstName} ${lastName}` };
      tellClass({ action: Actions.REQUEST_BACKLOG, userObject }, { from: userName });
    },

    /** The whiteboard's page answers nothing from its next load on. */
    silenceWhiteboard: () => void Object.assign(state.records, { isWhiteboardSilent: true }),

    /** Has the hosted session's page say this to the app, also while it is out of sight. */
    sayOnLivePage(message: { type: string; message?: unknown }) {
      const voice = state.broker.join('sandbox', () => {});
      voice.publish('live-page', message);
      voice.leave();
    },
  };
}
