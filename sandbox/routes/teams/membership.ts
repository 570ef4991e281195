/*
 * Moves users in and out of teams by changing the status of their member record. A request or an
 * invitation creates or reuses that record, the other side then enrols or rejects, and removal
 * deletes it. Who may act depends on the status and on mayChange.
 */
import type { Context } from 'hono';

import { membersOf, MemberRoles, MemberStatus } from '../../records/teams';
import { checkedBody, is } from '../../server/checkedBody';
import { jsonList, refuse } from '../../server/failures';
import { membersOf as fieldsOf } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { mayChange, teamOf } from './teams';

const { INVITED, ENROLLED, REJECTED, REQUESTED } = MemberStatus;

/**
 * Both ids are made numbers, since they come from JSON bodies as well as from paths. The record
 * itself is returned, so setting its status changes the store.
 */
const memberOf = (c: Context<SandboxEnv>, id: unknown, userId: unknown) =>
  membersOf(c.var.records, Number(id)).find((member) => member.userId === Number(userId));

/** Who joins, leaves, asks and is asked. Nobody decides for somebody else, but for the owner. */
export const membership = routeGroup();

/** The user asks to join, or the owner invites. */
membership.post('/api/team/addTeamMembers', async (c) => {
  const { records, user } = c.var;
  const entries = (await jsonList(c)).map(fieldsOf);
  for (const { teamId, memberId, memberStatus, memberRole } of entries) {
    if (!is.whole(teamId) || !is.whole(memberId) || memberRole !== MemberRoles.MEMBER)
      refuse(400, 'An entry names the team, the member and the role of a member.');
    const team = teamOf(c, teamId);
    const isAllowed =
      (memberStatus === REQUESTED && memberId === user.userId && !team.isDisabled) ||
      (memberStatus === INVITED && mayChange(c, team));
    if (!isAllowed) refuse(403, 'You can’t add this member.');

    const known = memberOf(c, teamId, memberId);
    // An enrolled member is left alone, or a new invitation would undo the membership. Any other
    // known record is reused, so a rejected user can ask again without getting a second one.
    if (known?.memberStatus === ENROLLED) continue;
    if (known) known.memberStatus = memberStatus;
    else records.teamMembers.push({ teamId, userId: memberId, memberStatus, memberRole });
  }
  return c.json(true);
});

/** The owner answers a request, the invited user an invitation. */
membership.post('/api/team/updateTeamMemberStatus', async (c) => {
  const { teamId, memberId, memberStatus } = await checkedBody(c, {
    teamId: is.digits,
    memberId: is.whole,
    memberStatus: is.oneOf(ENROLLED, REJECTED),
  });
  const member = memberOf(c, teamId, memberId) ?? refuse(404, 'No such member.');
  // The current status says whose turn it is. Someone already enrolled or rejected fits neither
  // case, so nobody can decide again.
  const mayDecide =
    member.memberStatus === REQUESTED
      ? mayChange(c, teamOf(c, teamId))
      : member.memberStatus === INVITED && memberId === c.var.user.userId;
  if (!mayDecide) refuse(403, 'This is not for you to decide.');
  member.memberStatus = memberStatus;
  return c.json(true);
});

/** An empty answer is a refusal. */
membership.get('/api/team/removeTeamMember/:id/:userId', (c) => {
  const { records, user } = c.var;
  const { id, userId } = c.req.param();
  const member = memberOf(c, id, userId);
  const isAllowed = Number(userId) === user.userId || mayChange(c, teamOf(c, id));
  // An owner can't be removed, not even by themselves.
  if (!member || member.memberRole === MemberRoles.OWNER || !isAllowed) return c.body('');
  records.teamMembers = records.teamMembers.filter((other) => other !== member);
  return c.json('The member has been removed.');
});
