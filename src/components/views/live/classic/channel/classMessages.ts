import { LiveClassSocketOperations as Operations } from '@/core/tables/liveCodes';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { noTraffic, type SessionUser } from '../LiveClassParts';

import type { ClassMember, ClassState, RoomOwner } from './ClassState';

/** Not every instructor's client reads them alike, so the fields keep their order. */
const description = ({ userName, dbPointer, userId, email }: SessionUser, displayName: string) => ({
  forBacklog: {
    userName,
    displayName,
    clientShortName: dbPointer,
    userId,
    emailId: email,
    canVideoBroadcast: false,
    fromMobileDevice: true,
    canScreenshareBroadcast: false,
  },
  forNewcomers: {
    userName,
    displayName,
    clientShortName: dbPointer,
    fromMobileDevice: true,
    userId,
    emailId: email,
    canVideoBroadcast: false,
    canScreenshareBroadcast: false,
  },
});

export const displayNameOf = ({ firstName, lastName }: SessionUser) => `${firstName} ${lastName}`;

/** The name by which a participant is known on every channel, which is also their own channel's. */
export const identityOf = ({ dbPointer, userName }: SessionUser) => dbPointer.toLowerCase() + userName;

export const requestBacklog = (user: SessionUser) => ({
  action: Operations.REQUESTBACKLOGFORMOBILE,
  userObject: JSON.stringify(description(user, displayNameOf(user)).forBacklog),
});

export const joinDetails = ({ user, sessionId }: ClassMember) => ({
  action: Operations.SENDJOINDETAILS,
  sessionId,
  user: { clientShortName: user.dbPointer },
});

export const introduceTo = (user: SessionUser) => ({
  action: Operations.UPDATESTUDENTINFOFORMOBILE,
  userObject: JSON.stringify(description(user, displayNameOf(user)).forNewcomers),
});

export const raiseHand = () => ({ action: Operations.RAISEHAND });

export const pollAnswer = (identifier: unknown, isYes: boolean) => ({
  identifier,
  response: isYes ? 1 : 0,
  action: Operations.QUICKPOLL,
});

const chatMessage = (user: SessionUser, message: string, time: number) => ({
  message,
  messageId: `${user.userName}${time}`,
  time,
  messageType: 1,
  isSelf: true,
  author: { displayName: displayNameOf(user), userName: user.userName, socketId: identityOf(user) },
});

export const publicMessage = ({ user, sessionId }: ClassMember, text: string, time: number) => ({
  chatRoomId: PUBLIC_ROOM,
  action: Operations.SENDCHATMESSAGE,
  roomType: RoomTypes.PUBLIC,
  chatMessage: chatMessage(user, text, time),
  roomOwner: { userName: user.userName },
  sessionId,
});

export const privateMessage = (
  { user, sessionId }: ClassMember,
  room: { id: string; owner: RoomOwner },
  text: string,
  time: number,
) => ({
  chatRoomId: room.id,
  action: Operations.SENDCHATMESSAGE,
  roomType: RoomTypes.PRIVATE,
  chatMessage: chatMessage(user, text, time),
  roomOwner: room.owner,
  roomUsers: [room.owner],
  sessionId,
});

export const PUBLIC_ROOM = 'PUBLIC';
export const RoomTypes = { PUBLIC: 1, PRIVATE: 2 } as const;

export function participantInfo({ user }: ClassMember, { stream }: ClassState) {
  const avStats = stream.stats ?? noTraffic();
  const displayName = displayNameOf(user);
  const system = PlatformUtils.isiOS() ? 'iOS' : 'Android';
  return {
    user: { clientShortName: user.dbPointer },
    action: Operations.SENDPARTICIPANTINFO,
    stats: {
      streamStateText: stream.text,
      streamState: stream.state,
      avStats,
      userName: user.userName,
      capability: 'Good Video',
      displayName,
      userDisplayName: displayName,
      userAgent: `Tovrin_App_${system} version ${PlatformUtils.version}`,
    },
  };
}
