import { useCallback, useEffect, useMemo } from 'react';

import { LoadingState } from '@/components/lists/LoadingState';
import { useFetch } from '@/components/lists/useFetch';
import { emptyFn } from '@/core/base/emptyFn';
import { texts } from '@/language/texts';

import type { ChatWindowParams } from '../chatRoutes';
import { fetchChatCollection, fetchConversationMembers } from '../service/ChatApi';
import type { ConversationMember } from '../service/ChatConversation';
import type { ChatTeam } from '../service/ChatTeam';
import { updateTeamConverstation } from '../service/conversationRecords';
import type { Recipients } from '../service/sendChatMessage';
import { startChat } from '../service/startChat';

const NO_TEAMS: readonly ChatTeam[] = [];

/** Who takes part in a conversation, by name, and to whom a message in it goes. */
export function useParticipants({ conversation, userList, teams, isPushNotification }: ChatWindowParams) {
  const { itemId, isTeam, members: known, conversationId } = conversation;

  // The window opens without the names, and shows them once they are there.
  const isComplete = !!userList && !!teams && !isPushNotification;
  const { data: collection } = useFetch(
    async (signal) => (isComplete ? undefined : fetchChatCollection(signal).catch(() => undefined)),
    // A tapped notification may give an open window new parameters.
    { query: isComplete },
  );

  // Those whom the opener knows may be fewer than belong to the team by now, and never are they more.
  const members = useMemo(
    () => (isTeam ? fetchConversationMembers(itemId) : Promise.resolve([])),
    [isTeam, itemId],
  );
  const { data: enrolled, loadingState } = useFetch(() => members.catch(() => undefined), { query: itemId });
  const areNamesComing = isTeam && loadingState === LoadingState.FETCHING;
  useEffect(() => {
    if (!isTeam) return;
    // If they can't be read, the team's list stays as it is.
    Promise.all([members, startChat()])
      .then(([all]) => updateTeamConverstation({ ...conversation, members: all }))
      .catch(emptyFn);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- Once for each team.
  }, [isTeam, members]);

  const names = useMemo(() => {
    const byId = new Map<number, string>();
    const add = (id: number | string, name?: string | null) => name && byId.set(Number(id), name);
    if (!isTeam) add(itemId, conversation.name);
    for (const list of [known, enrolled] as (ConversationMember[] | undefined)[])
      list?.forEach(({ memberId, name }) => add(memberId, name));
    for (const list of [userList, collection?.usersList])
      list?.forEach(({ userId, userFullName }) => add(userId, userFullName));
    return byId;
  }, [isTeam, itemId, conversation.name, known, enrolled, userList, collection]);

  const allTeams = collection?.teams ?? teams ?? NO_TEAMS;
  const recipients = useMemo(
    (): Recipients => ({
      itemId,
      isTeam,
      conversationId,
      members: isTeam ? members.catch(() => known ?? []) : undefined,
    }),
    [itemId, isTeam, conversationId, members, known],
  );

  return {
    recipients,
    teams: allTeams,
    isDisabled: isTeam && allTeams.some((team) => team.itemId === Number(itemId) && team.isDisabled),
    nameOf: useCallback(
      (userId: number | string) =>
        names.get(Number(userId)) ?? (areNamesComing ? '' : texts().chat.unknownUser),
      [names, areNamesComing],
    ),
  };
}
