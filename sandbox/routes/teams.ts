/*
 * Lists either the user's own teams or all the others, narrowed by a search in the name and cut to
 * one page.
 */
import { teamAnswer, teamsOf } from '../records/teams';
import { checkedQuery } from '../server/checkedQuery';
import { pageOf } from '../server/paging';
import { routeGroup } from '../server/routeGroup';

const MY_TEAMS = '1';

export const teams = routeGroup();

teams.get('/api/teams', (c) => {
  const { records, user } = c.var;
  const { teamMembershipStatus } = checkedQuery(c, { teamMembershipStatus: /^[12]$/ });
  const searchText = (c.req.query('searchText') ?? '').trim().toLowerCase();
  const own = teamsOf(records, user);
  // includes compares objects, so teamsOf must return the records' own teams.
  const listed =
    teamMembershipStatus === MY_TEAMS ? own : records.teams.filter((team) => !own.includes(team));
  const found = listed.filter(({ teamName }) => teamName.toLowerCase().includes(searchText));
  // The total counts every match, not just this page.
  return c.json({
    teams: pageOf(found, c.req.query()).map((team) => teamAnswer(records, user, team)),
    totalTeamCount: found.length,
  });
});
