import { withOnly } from '../home/dashboardSteps';
import type { Stop } from '../stops/Stop';

const teams = { route: 'TeamsTabTrigger' } as const;
const inOwnTeam = { ...teams, steps: [{ press: 'Safety Champions' }] };

export const stops: Stop[] = [
  { name: 'on home', arrange: withOnly('myTeams'), shows: ['My Teams', 'West Region Field Crew'] },
  { name: 'my teams', ...teams, shows: ['West Region Field Crew', 'Create Team'] },
  { name: 'other teams', ...teams, steps: [{ press: 'Other Teams' }], shows: ['Request to Join'] },
  {
    name: 'no team found',
    ...teams,
    steps: [{ type: 'Aviation', into: 'Search Team Name' }, { wait: 2500 }],
    shows: ['Showing 0 results'],
  },
  {
    name: 'no teams at all',
    ...teams,
    arrange: ({ orders }) => orders.makeNewLearner(),
    shows: ['Create Team'],
  },
  {
    name: 'deleting a team',
    ...teams,
    // What opens has other words on iOS.
    steps: [{ press: 'delete-team' }],
  },
  {
    name: 'a team of 25',
    ...teams,
    steps: [{ press: 'West Region Field Crew' }],
    shows: ['25 Members', 'Leave', 'Go to Chat'],
  },
  { name: 'her own team', ...inOwnTeam, shows: ['Edit Team', 'Invite Sent'] },
  {
    name: 'requests to join',
    ...inOwnTeam,
    steps: [...inOwnTeam.steps, { press: 'Requests received (3)' }],
    shows: ['Diego Ferreira'],
  },
  {
    name: 'an invitation',
    route: 'TeamView',
    params: { teamId: 204, title: 'Heat Pump Study Group', isFromNotification: true },
    shows: ['Accept Invite'],
  },
  {
    name: 'inviting people to a team that has all of the first page',
    ...teams,
    steps: [{ press: 'First Aid Refresher: A to I' }, { press: 'Add Members' }, { press: 'Jonas Weber' }],
    shows: ['Send 1 invite'],
  },
  {
    name: 'the support chats in the menu',
    arrange: ({ orders }) => orders.offerSupportChats(),
    steps: [{ press: 'Menu' }],
    shows: ['Help', 'Chat Support'],
  },
  { name: 'a new team', route: 'AddTeamView', steps: [{ wait: 2000 }], shows: ['Enter title here'] },
  {
    name: 'changing a team',
    ...inOwnTeam,
    steps: [...inOwnTeam.steps, { press: 'Edit Team' }, { wait: 2000 }],
    shows: ['Done'],
  },
];
