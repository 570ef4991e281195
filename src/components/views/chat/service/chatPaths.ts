import { AppConfig } from '@/core/AppConfig';

/** All organisations share the database. Each has a node of its own. */
const inOrganisation = (path: string) => `${AppConfig.getAppUser()?.dbPointer?.toLowerCase()}/${path}`;

const ownId = () => AppConfig.getAppUser()?.userId;

/** Where the chat's database keeps what. Other clients read and write the same places. */
export const chatPaths = {
  messages: (conversationId: string) => `${chatPaths.details(conversationId)}/messages`,
  message: (conversationId: string, key: string) => `${chatPaths.messages(conversationId)}/${key}`,
  /** True while that user types. The name is misspelt there. */
  typing: (conversationId: string, userId = ownId()) =>
    `${chatPaths.details(conversationId)}/typyingInfo/${userId}`,
  details: (conversationId: string) => inOrganisation(`conversation/${conversationId}/messageDetails`),
  /** True while that user is connected, else the time at which the connection ended. */
  presence: (userId: number | string | undefined = ownId()) => inOrganisation(`presence/${userId}`),
  /** Ids under keys of the database's own, perhaps several times the same. */
  conversations: (userId: number | string | undefined = ownId()) =>
    inOrganisation(`users/${userId}/conversations`),
  pinned: () => inOrganisation(`users/${ownId()}/preferences/pinnedConversations`),
  teams: () => inOrganisation('teams'),
  team: (teamId: number | string) => inOrganisation(`teams/${teamId}`),
};
