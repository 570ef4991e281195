import { signIn, type SignInChoices } from '@test/signIn';

import { getMyJourneyTabs, getUserScreenTabs } from './userTabs';

const ALL_ON = {
  leaderboardEnabled: true,
  buzzEnabled: true,
  teamsEnabled: true,
  adaptiveJourneyEnabled: true,
  chatEnabled: true,
  myModulesTabEnabled: true,
  multiTypeBuzzEnabled: true,
};
const ALL_TABS = 'Home Leaderboard Buzz Teams Journey Chat MyModules MultiTypeBuzz';

test.each<[string, SignInChoices, string]>([
  ['everything switched on', { appEntitlements: ALL_ON }, ALL_TABS],
  ['no entitlements', {}, ALL_TABS],
  ['unreadable entitlements', { settings: { 33: '{"appEntitlements":' } }, ALL_TABS],
  ['nothing switched on', { appEntitlements: {} }, 'Home'],
  [
    'switches that are texts',
    {
      appEntitlements: {
        chatEnabled: 'true',
        teamsEnabled: 'true',
        leaderboardEnabled: 'true',
        buzzEnabled: 'true',
      },
    },
    'Home Leaderboard Buzz',
  ],
  [
    'a dealership',
    { appEntitlements: ALL_ON, user: { dbPointer: 'GuzepinDealership' } },
    ALL_TABS.replace(' Teams', ''),
  ],
  ['a school', { appEntitlements: ALL_ON, user: { clientSegment: 'K12' } }, 'Home Buzz'],
])('bottom tabs with %s', (_, choices, expected) => {
  signIn(choices);
  expect(getUserScreenTabs()).toEqual(expected.split(' ').map((name) => `${name}TabTrigger`));
});

test.each<[SignInChoices, string]>([
  [{ appEntitlements: {} }, 'Skill Module CompletedModule'],
  [
    {
      appEntitlements: {
        mySkillEnabled: false,
        myModuleEnabled: false,
        paidSkillEnabled: true,
        liveNowEnabled: true,
      },
    },
    'PaidSkill CompletedModule LiveModules',
  ],
  [{ user: { clientSegment: 'K12' } }, 'Course LiveModules'],
])("the learner's own tabs with %j", (choices, expected) => {
  signIn(choices);
  expect(getMyJourneyTabs()).toEqual(expected.split(' ').map((name) => `${name}TabItem`));
});
