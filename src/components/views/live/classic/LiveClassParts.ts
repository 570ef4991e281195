import type { LayoutRectangle } from 'react-native';

/** The learner as the session's answer names them. It is how the class's channels know them. */
export interface SessionUser {
  userName: string;
  userId: number;
  firstName: string;
  lastName: string;
  email: string;
  dbPointer: string;
}

export interface LiveClassChatItem {
  /** "Me" for the learner's own messages. */
  displayName: string;
  message: string;
  /** Milliseconds. */
  time: number;
  messageId: string;
  /** A private message that somebody else wrote. */
  otherUserMessage: boolean;
}

/** Somebody whom the learner can write to privately. */
export interface ChatPartner {
  userName: string;
  displayName: string;
  /** Their own channel. */
  socketId: string;
  /** Only of technical support. */
  userType?: number;
}

/** What has come in so far. Those who watch the class for the organisation get it under these names. */
export interface AvStats {
  videoBitRate: number;
  videoPacketLossRatio: number;
  audioBitRate: number;
  audioPacketLossRatio: number;
  /** `new Date().toUTCString()` */
  lastUpdated: string;
}

export const noTraffic = (): AvStats => ({
  videoBitRate: 0,
  videoPacketLossRatio: 0,
  audioBitRate: 0,
  audioPacketLossRatio: 0,
  lastUpdated: new Date().toUTCString(),
});

/** One box lives for one connection: to connect anew, the screen takes it away and mounts another. */
export interface LiveClassAvStreamsProps {
  avKey: string;
  avSessionId: string;
  avToken: string;
  user: SessionUser;
  publishStudentAudio: boolean;
  publishStudentVideo: boolean;
  /**
   * The box places itself in a layer over the whole class, which lets touches through: at rest at the header's end,
   * while a screen is shared over this area.
   */
  whiteboardArea: LayoutRectangle;
  onStreamStatusUpdate: (text: string, state: number, stats: AvStats) => void;
  /** An empty text clears the notice. */
  onReceiveAVMessage: (text: string) => void;
  onScreenShare: (isShared: boolean) => void;
  /** Spelt as the class's other clients know it. */
  onInstructorStreamDestoryed: () => void;
  onParticipantStreamPublish: () => void;
  onParticipantStreamDestroy: () => void;
  onSessionConnected: () => void;
  onAVSessionDisconnected: () => void;
}

export interface LiveClassLatestMessagesProps {
  /** Newest first. */
  latestMessage: LiveClassChatItem[];
  messageCount: number;
}

export interface LiveClassPublicChatProps {
  /** Newest first. */
  chatListMessage: LiveClassChatItem[];
  isChatBlocked: boolean;
  onMessageSend: (text: string) => void;
}

export interface LiveClassPrivateChatUserListProps {
  /** The learner's own name: the first half of a new room's id. */
  userName: string;
  /** None before the instructor has answered. */
  teacherChat?: ChatPartner;
  techSupports: ChatPartner[];
  onUserSelect: (partner: ChatPartner, roomId: string) => void;
}

export interface LiveClassPrivateChatWindowProps {
  roomId: string;
  title: string;
  /** Oldest first. */
  chatMessages: LiveClassChatItem[];
  sendMessage: (text: string) => void;
  close: () => void;
}

export interface LiveClassToolbarProps {
  /** There is a microphone button at all. */
  showUnMuteButton: boolean;
  /** The microphone is open. */
  showMuteButton: boolean;
  /** It has been asked for, and isn't open yet. */
  isOpeningMicrophone: boolean;
  /** The instructor lets nobody open theirs. */
  disableMic: boolean;
  showReconnectIcon: boolean;
  onSendRaiseHand: () => void;
  onPublishAudio: () => void;
  onunPublishAudio: () => void;
  onReconnect: () => void;
  onExitClass: () => void;
}
