/*
 * Answers the requests about teams from the arrays in c.var.records: who is listed, one team, its
 * members, and adding, changing or deleting a team. The lists run through the same stages, which
 * are to gather, filter by search text, cut a page and shape the answer, and their totals count
 * what was found before paging. A change or deletion first finds the team with teamOf, which
 * refuses an unknown id, and then asks mayChange. Whoever may not change the team gets a plain
 * false instead of an error status.
 */
import type { Context } from 'hono';

import { addAttachment, FileContexts, fileUrlOf } from '../../records/attachments';
import { listedTeam, memberAnswer, teamAnswer, TeamTypes, teamsOf, type Team } from '../../records/teams';
import { membersOf, MemberRoles, MemberStatus } from '../../records/teams';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { pageOf } from '../../server/paging';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

const MY_TEAMS = '1';

/**
 * Ids come as text from the path or as checked values from a body, so Number brings them to the
 * form kept in the records. Text that is no number becomes NaN, equals no id and ends in the 404.
 * Callers use the result unchecked, so refuse must not return.
 */
export const teamOf = (c: Context<SandboxEnv>, id: unknown) =>
  c.var.records.teams.find(({ teamId }) => teamId === Number(id)) ?? refuse(404, 'No such team.');

/** Only the owner changes a team, and nobody one that the organisation has made. */
export const mayChange = (c: Context<SandboxEnv>, { teamCreatedBy, teamType }: Team) =>
  teamCreatedBy === c.var.user.userId && teamType === TeamTypes.MADE_BY_USER;

export const teams = routeGroup();

teams.get('/api/teams', (c) => {
  const { records, user } = c.var;
  const { teamMembershipStatus } = checkedQuery(c, { teamMembershipStatus: /^[12]$/ });
  const searchText = (c.req.query('searchText') ?? '').trim().toLowerCase();
  const own = teamsOf(records, user);
  // The remaining teams are told apart by object, not by id, so teamsOf has to hand back the very
  // objects held in records.teams. An empty search text is part of every name and therefore
  // filters nothing.
  const listed =
    teamMembershipStatus === MY_TEAMS ? own : records.teams.filter((team) => !own.includes(team));
  const found = listed.filter(({ teamName }) => teamName.toLowerCase().includes(searchText));
  return c.json({
    teams: pageOf(found, c.req.query()).map((team) => listedTeam(records, user, team)),
    totalTeamCount: found.length,
  });
});

teams.get('/api/team/getMyTeamNames', (c) =>
  c.json(teamsOf(c.var.records, c.var.user).map(({ teamId, teamName }) => ({ teamId, teamName }))),
);

teams.get('/api/teams/:id{[0-9]+}', (c) =>
  c.json(teamAnswer(c.var.records, c.var.user, teamOf(c, c.req.param('id')))),
);

const memberList = (c: Context<SandboxEnv>) => {
  const { records } = c.var;
  const query = c.req.query();
  const { teamId } = teamOf(c, c.req.param('id'));
  // A missing or empty memberStatus becomes undefined rather than 0, which Number('') would give.
  const status = query.memberStatus ? Number(query.memberStatus) : undefined;
  const searchText = (query.searchText ?? '').trim().toLowerCase();
  // The full name exists in the answer and not in the member record, so the mapping has to come
  // before the search.
  const members = membersOf(records, teamId, status)
    .map((member) => memberAnswer(records, member))
    .filter(({ userFullName }) => userFullName.toLowerCase().includes(searchText));
  return c.json({ teamMembers: pageOf(members, query), teamMemberCount: members.length });
};

// The router tells the path with a closing slash from the one without, so the same handler is
// registered for both.
teams.get('/api/teams/:id{[0-9]+}/members', memberList);
teams.get('/api/teams/:id{[0-9]+}/members/', memberList);

const isPicture = (value: unknown): value is string => /^data:image\/\w+;base64,./.test(String(value));

/** The picture travels inside the request, and gets an address here. */
function keepPicture(c: Context<SandboxEnv>, teamImageUrl: string) {
  // The assertion holds because both callers pass text that isPicture has accepted. The s flag
  // lets the content run over line breaks, which isPicture doesn't rule out. From
  // "data:image/png;base64,AAAA" come "png" and "AAAA", and the file is named team.png.
  const [, extension, content] = /^data:image\/(\w+);base64,(.*)$/s.exec(teamImageUrl)!;
  const file = {
    name: `team.${extension}`,
    contextType: FileContexts.FILE_ATTACHMENT,
    uploadedBy: c.var.user.userId,
    bytes: Buffer.from(content!, 'base64'),
  };
  return fileUrlOf(addAttachment(c.var.records, file));
}

/** Answers with the new team's id. */
teams.post('/api/team/addTeam', async (c) => {
  const { records, user } = c.var;
  const { teamName, teamDescription, teamImageUrl, teamType } = await checkedBody(c, {
    teamName: is.filled,
    teamDescription: is.filled,
    teamImageUrl: isPicture,
    teamType: is.exactly(TeamTypes.MADE_BY_USER),
  });
  // One above the highest id: with teams 3 and 7 the new one is 8.
  const teamId = Math.max(...records.teams.map((team) => team.teamId)) + 1;
  records.teams.unshift({
    teamId,
    teamName,
    teamDescription,
    teamImageUrl: keepPicture(c, teamImageUrl),
    teamCreatedBy: user.userId,
    teamType,
    isDisabled: false,
  });
  // The team and its membership live in separate arrays. teamCreatedBy gives the right to change
  // the team, but the creator appears among its members through this row.
  records.teamMembers.push({
    teamId,
    userId: user.userId,
    memberStatus: MemberStatus.ENROLLED,
    memberRole: MemberRoles.OWNER,
  });
  return c.json(teamId);
});

teams.post('/api/team/updateTeam', async (c) => {
  const { teamId, teamImageUrl, ...texts } = await checkedBody(c, {
    teamId: is.digits,
    teamName: (value): value is string => is.text(value),
    teamDescription: (value): value is string => is.text(value),
    teamImageUrl: isPicture,
  });
  const team = teamOf(c, teamId);
  // This stands before keepPicture, so a refused change leaves no attachment behind.
  if (!mayChange(c, team)) return c.json(false);
  // teamId was taken out of texts, so the value from the body can't replace the stored number. The
  // type, the creator and isDisabled stay as they were.
  Object.assign(team, texts, { teamImageUrl: keepPicture(c, teamImageUrl) });
  return c.json(true);
});

teams.get('/api/team/deleteTeam/:id', (c) => {
  const { records } = c.var;
  const team = teamOf(c, c.req.param('id'));
  if (!mayChange(c, team)) return c.json(false);
  records.teams = records.teams.filter((other) => other !== team);
  // The member rows must go with the team. Since addTeam gives out the highest id plus one, the id
  // of a deleted last team can come back, and rows left here would put its old members into the
  // new team.
  records.teamMembers = records.teamMembers.filter(({ teamId }) => teamId !== team.teamId);
  return c.json(true);
});
