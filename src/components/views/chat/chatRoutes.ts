import type { ChatConversation } from './service/ChatConversation';
import type { ChatTeam } from './service/ChatTeam';
import type { ChatUser } from './service/ChatUser';
import type { Team } from './teams/Team';

export interface ChatWindowParams {
  conversation: ChatConversation;
  /** By whom senders are named. Fetched where the opener has none. */
  userList?: readonly ChatUser[];
  teams?: readonly ChatTeam[];
  /** The window fetches both lists itself. */
  isPushNotification?: boolean;
}

export interface TeamViewParams {
  teamId: number | string;
  title?: string;
  isTeamOwner?: boolean;
  /** Comes with the notification of a request. The screen opens on its first tab all the same. */
  requestReceived?: boolean;
  /** The screen loads the team by its id. */
  isFromNotification?: boolean;
  /** As a list has it. Without it the screen loads the team by its id. */
  team?: Team;
}

export interface AddTeamParams {
  /** The team to edit. Without one the form makes a new one. */
  teamData?: Team;
}

/** Invites people to a team, or lets the user choose people and teams to send something to. */
interface AddTeamMemberParams {
  teamData?: Pick<Team, 'teamId'>;
  /** The invitations have been sent. */
  onChangeMembers?: () => void;

  /** Offered after the people. */
  teams?: readonly ChatTeam[];
  /** With it the picker only chooses. It closes itself afterwards. */
  onSuccess?: (userIds: number[], teamIds: number[]) => void;
  /** Of its button: "Send". */
  title?: string;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ChatWindow: ChatWindowParams;
    TeamView: TeamViewParams;
    AddTeamView: AddTeamParams | undefined;
    AddTeamMemberScreen: AddTeamMemberParams;
  }
}
