import { randomUUID } from 'node:crypto';

import { privateId, teamConversationId } from '../chat/participants';
import { pushKey } from '../chat/pushKey';
import { type PushPayload, sendPush } from '../chat/pushes';
import { SettingIds } from '../records/settings';
import { MemberRoles, MemberStatus, TeamTypes } from '../records/teams';
import { UserIds, userNamed } from '../records/users';
import { coverUrl } from '../records/addresses';
import type { SandboxState } from './routeGroup';

type ChangeSetting = (settingId: number, changes: unknown) => void;

/** Plays the others in the chats, and the service that sends the pushes. */
export function makeChatOrders(state: SandboxState, changeSetting: ChangeSetting) {
  const idOf = (userName: string) => userNamed(state.records.users, userName).userId;
  const conversationOf = (from: string, to: string | number) =>
    typeof to === 'number' ? teamConversationId(to) : privateId(idOf(from), idOf(to));
  const detailsOf = (from: string, to: string | number) => {
    const { dbPointer } = state.records.organisation;
    return `${dbPointer}/conversation/${conversationOf(from, to)}/messageDetails`;
  };

  return {
    /** To somebody, or to a team by its id. No push goes with it. */
    writeMessage(from: string, to: string | number, messageText: string, more: object = {}) {
      const sentOn = Date.now();
      state.records.chatDatabase.write(`${detailsOf(from, to)}/messages/${pushKey(sentOn, 0)}`, {
        messageText,
        sentBy: idOf(from),
        status: 'S',
        conversationId: conversationOf(from, to),
        sentOn,
        messageId: randomUUID(),
        type: 'text',
        ...more,
      });
    },
    startTyping: (from: string, to: string, isTyping = true) =>
      state.records.chatDatabase.write(`${detailsOf(from, to)}/typyingInfo/${idOf(from)}`, isTyping),

    /**
     * Any payload. One with `my_custom_data` travels as an app notification, `{ title, body, picture,
     * my_custom_data: { eventType: '35', entityId: '99', moduleId: 101 } }`; any other as flat data.
     */
    sendPush: (userName: string, payload: PushPayload) => sendPush(state.records, idOf(userName), payload),

    /** "Help" and "Chat Support" in the menu. Give it before the sign-in. */
    offerSupportChats() {
      changeSetting(SettingIds.SYSTEM_CONFIGURATION, { chatSupportProviderConfiguration: { enabled: true } });
      changeSetting(SettingIds.CLIENT_ENTITLEMENTS, { appEntitlements: { intercomEnabled: true } });
    },

    /** For long lists: teams of the user's own, or else such as she may join. */
    addTeams(count = 45, userName?: string) {
      const { teams, teamMembers } = state.records;
      for (let number = 1; number <= count; number++) {
        const teamId = Math.max(...teams.map((team) => team.teamId)) + 1;
        const teamCreatedBy = UserIds.tara;
        const depot = ['Pune', 'Nashik', 'Nagpur', 'Mumbai', 'Surat'][number % 5]!;
        teams.push({
          teamId,
          teamName: `${depot} Depot, Shift ${Math.ceil(number / 5)}`,
          teamDescription: 'Who is in, who is out, and what is in the van.',
          teamImageUrl: coverUrl('team', 201 + (number % 10)),
          teamCreatedBy,
          teamType: TeamTypes.MADE_BY_USER,
          isDisabled: false,
        });
        const member = { teamId, memberStatus: MemberStatus.ENROLLED };
        teamMembers.push({ ...member, userId: teamCreatedBy, memberRole: MemberRoles.OWNER });
        if (userName) teamMembers.push({ ...member, userId: idOf(userName), memberRole: MemberRoles.MEMBER });
      }
    },
  };
}
