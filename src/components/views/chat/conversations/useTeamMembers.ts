import { useEffect, useRef, useState } from 'react';

import { useLatestCallback } from '@/core/base/useLatestCallback';

import { fetchEnrolledMembers } from '../service/fetchEnrolledMembers';
import { isOwn } from '../service/messageRules';
import type { Team, TeamMember } from '../teams/Team';
import type { ListedConversation } from './fetchConversations';

/** By team id, then by user id. */
export type TeamMembers = ReadonlyMap<number, ReadonlyMap<number, TeamMember>>;

/** Android sends a server five requests at a time. A conversation that is opened meanwhile needs some of them. */
const AT_A_TIME = 3;
const NOBODY: TeamMembers = new Map();

/**
 * Who belongs to the user's teams. Each team takes a request, so the list shows without them, and the rows in sight
 * come first. A team whose members can't be read stays without them.
 */
export function useTeamMembers(
  teams: readonly Team[] | undefined,
  conversations: readonly ListedConversation[],
) {
  const [members, setMembers] = useState(NOBODY);
  const inSight = useRef<readonly ListedConversation[]>([]);

  const takeNext = useLatestCallback((waiting: Map<number, Team>) => {
    const row = [...inSight.current, ...conversations].find(
      ({ isTeam, itemId }) => isTeam && waiting.has(Number(itemId)),
    );
    const next = row ? waiting.get(Number(row.itemId)) : waiting.values().next().value;
    if (next) waiting.delete(next.teamId);
    return next;
  });

  /** The list is read anew whenever one team changes. Of the others nobody need be asked for again. */
  const isUnknown = useLatestCallback(({ teamId, enrolledTeamMemberCount }: Team) => {
    const known = members.get(teamId);
    const row = conversations.find(({ isTeam, itemId }) => isTeam && Number(itemId) === teamId);
    const newest = row?.lastMessage && 'sentBy' in row.lastMessage ? row.lastMessage : undefined;
    const isNamed = !newest || isOwn(newest) || !!known?.has(Number(newest.sentBy));
    return known?.size !== enrolledTeamMemberCount || !isNamed;
  });

  useEffect(() => {
    if (!teams) return;
    const leaving = new AbortController();
    const { signal } = leaving;
    const waiting = new Map(teams.filter(isUnknown).map((team) => [team.teamId, team]));

    async function askInTurn() {
      for (let team = takeNext(waiting); team; team = takeNext(waiting)) {
        const { teamId, enrolledTeamMemberCount = 0 } = team;
        const look = { signal, suppressEvents: true };
        const found = await fetchEnrolledMembers(teamId, enrolledTeamMemberCount, look).catch(
          () => undefined,
        );
        if (signal.aborted) return;
        const byId = found && new Map(found.map((member) => [member.userId, member]));
        if (byId) setMembers((known) => new Map(known).set(teamId, byId));
      }
    }
    for (let line = 0; line < AT_A_TIME; line++) void askInTurn();
    return () => leaving.abort();
  }, [teams, isUnknown, takeNext]);

  return {
    members,
    onViewableItemsChanged: useLatestCallback(
      ({ viewableItems }: { viewableItems: { item: ListedConversation }[] }) =>
        void (inSight.current = viewableItems.map(({ item }) => item)),
    ),
  };
}
