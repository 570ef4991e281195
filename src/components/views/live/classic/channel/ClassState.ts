import type { AvStats, ChatPartner, LiveClassChatItem, SessionUser } from '../LiveClassParts';

export interface RoomOwner {
  userName: string;
  userType: number;
  displayName: string;
}

export interface ChatRoom {
  title: string;
  /** None until somebody has written in it. */
  roomOwner?: RoomOwner;
  /** The channel to which a private message goes. */
  socketId: string;
  messages: LiveClassChatItem[];
}

/** All that a classic class knows of itself. Its screen only draws it. */
export interface ClassState {
  /** True until the instructor has told where the class stands. */
  isVisibleOverlay: boolean;
  instructorName?: string;
  teacherChat?: ChatPartner;
  techSupports: ChatPartner[];

  chatRooms: Record<string, ChatRoom>;
  /** The room of the private window, and whom the learner writes to there. */
  privateRoomId?: string;
  chatUser?: ChatPartner;
  openChat: 'none' | 'list' | 'private';
  isPublicChatBlocked: boolean;
  /** By their identifiers: the class's stored messages are heard again after each return to the app. */
  askedPolls: unknown[];

  /** The instructor's sound and picture, while there are any. */
  avSessionId?: string;
  /** How often they have been started: each time is a new connection. */
  broadcasts: number;
  /** How they fare, where there is something to say. */
  avNotice: string;
  /** The instructor lets nobody open their microphone. */
  disableMic: boolean;
  hideMicIcon: boolean;
  publishStudentAudio: boolean;
  isMicOpen: boolean;

  stream: { text: string; state: number; stats?: AvStats };
  /** Who watches the class for the organisation, and whether they want to hear how the stream does. */
  admins: Record<string, boolean>;
}

export const CLASS_AT_START: ClassState = {
  isVisibleOverlay: true,
  techSupports: [],
  chatRooms: {},
  openChat: 'none',
  isPublicChatBlocked: false,
  askedPolls: [],
  broadcasts: 0,
  avNotice: '',
  disableMic: false,
  hideMicIcon: false,
  publishStudentAudio: false,
  isMicOpen: false,
  stream: { text: 'NA', state: 0 },
  admins: {},
};

/** The learner in this class. */
export interface ClassMember {
  user: SessionUser;
  sessionId: number | string;
  /** The system has granted what it takes, or asks when it is first used. */
  canSpeak: boolean;
}

export interface Outgoing {
  message: object;
  /** One participant's own channel; the whole class by default. */
  to?: string;
}

/** What the learner is told or asked. */
export type Announcement =
  | { kind: 'poll'; question: string; identifier: unknown; source: string }
  | { kind: 'askedToSpeak' | 'askedToStop' | 'cannotSpeak' | 'chatBlocked' | 'chatUnblocked' };

/** What follows from a message, or from something that the learner does. */
export interface Outcome {
  state: ClassState;
  send?: Outgoing[];
  /** For the whiteboard's page. */
  toPage?: object[];
  announce?: Announcement;
  /** What the class has kept since this time, in milliseconds, is to be heard too. */
  replaySince?: number;
}
