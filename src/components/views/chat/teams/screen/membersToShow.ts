import { type TeamMember, TeamMemberStatus } from '../Team';

const { ENROLLED, REQUESTED } = TeamMemberStatus;

/**
 * The owner comes first, then the others by their names. Who asks to join has a tab of their own; who was invited
 * or turned down is for the owner alone.
 */
export const membersToShow = (members: readonly TeamMember[], isOwner: boolean) =>
  members
    .filter(({ memberStatus }) => (isOwner ? memberStatus !== REQUESTED : memberStatus === ENROLLED))
    .sort(
      (one, other) =>
        one.memberRole - other.memberRole || (one.userFullName ?? '').localeCompare(other.userFullName ?? ''),
    );
