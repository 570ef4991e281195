import { ShareTypes } from '@/models/codes/buzzCodes';

import {
  allowedShareOptionsIn,
  type Audience,
  type AudienceRules,
  chooseContext,
  chooseShareType,
  judgeAudience,
  startingAudience,
} from './audience';

const { SPECIFIC_PROGRAM, SPECIFIC_AUDIENCE, SPECIFIC_CONTEXT, SPECIFIC_TEAM, ALL, SPECIFIC } = ShareTypes;

const offeredUnder = (rules: Partial<AudienceRules>) =>
  Object.entries(judgeAudience({ hasTeams: true, ...rules }, chooseShareType(ALL)).offered)
    .filter(([, isOffered]) => isOffered)
    .map(([name]) => name)
    .join(' ');

test.each<[Partial<AudienceRules>, string]>([
  [{}, 'ALL SPECIFIC_CONTEXT SPECIFIC_TEAM SPECIFIC_PROGRAM SPECIFIC_AUDIENCE SPECIFIC'],
  [{ allowedShareOptions: [5] }, 'ALL'],
  [{ allowedShareOptions: [], postAt: 6, hasTeams: false }, 'ALL SPECIFIC_PROGRAM SPECIFIC_AUDIENCE'],
  // From a skill's feed and from a team's
  [{ allowedShareOptions: [1], hideTeamDropDown: true }, 'SPECIFIC_CONTEXT SPECIFIC_PROGRAM'],
  [{ showOnlyTeams: true, hideSkillDropDown: true }, 'SPECIFIC_TEAM'],
  [{ showOnlyTeams: true, hasTeams: false }, ''],
  [{ allowedShareOptions: [5], isModuleCompletion: true }, 'ALL SPECIFIC_MODULE'],
])('under %j the author may choose %s', (rules, expected) => {
  expect(offeredUnder(rules)).toBe(expected);
});

test('only a level that the app cannot publish at leaves nothing but the way back', () => {
  const judge = (rules: Partial<AudienceRules>) =>
    judgeAudience({ hasTeams: false, ...rules }, chooseShareType(ALL)).isNotYetAvailable;
  expect([{ allowedShareOptions: [], postAt: 6 }, { allowedShareOptions: [5] }, {}].map(judge)).toEqual([
    true,
    false,
    false,
  ]);
});

const draftFor = (shareType: number, contextId: number): Audience => ({
  shareType,
  contextId,
  userIds: [],
  isChosen: false,
});
const inProgram = chooseContext(chooseShareType(SPECIFIC_AUDIENCE), 7);

test.each<[string, Audience, boolean]>([
  ['everybody', chooseShareType(ALL), true],
  ['no skill yet', chooseShareType(SPECIFIC_CONTEXT), false],
  ['a skill', chooseContext(chooseShareType(SPECIFIC_CONTEXT), 11), true],
  ['a programme whose people are still to be chosen', inProgram, false],
  ['people in a programme', { ...inProgram, userIds: [1] }, true],
  [
    'another programme than that of the chosen people',
    chooseContext({ ...inProgram, userIds: [1] }, 8),
    false,
  ],
  ['chosen people, in a draft that was opened again', draftFor(SPECIFIC, 0), false],
  ['people in a programme, likewise', draftFor(SPECIFIC_AUDIENCE, 7), false],
  ['a team, likewise', draftFor(SPECIFIC_TEAM, 201), true],
])('a post for %s: %s', (_, audience, mayPost) => {
  expect(judgeAudience({ hasTeams: true }, audience).mayPost).toBe(mayPost);
});

test.each([
  ['the whole feed', { buzzPostShareType: 1, contextId: 0 }, {}, [SPECIFIC_PROGRAM, 0]],
  ['a skill', { buzzPostShareType: 3, contextId: 12, contextName: 'Service' }, {}, [SPECIFIC_CONTEXT, 12]],
  ['nowhere, with a level', {}, { postAt: 3 }, [SPECIFIC_CONTEXT, 11]],
  ['nowhere, with a list', {}, { postAt: 3, allowedShareOptions: [5, 4] }, [SPECIFIC_TEAM, 0]],
  ['nowhere, with an empty list', {}, { postAt: 3, allowedShareOptions: [] }, [SPECIFIC_PROGRAM, 0]],
])('a new post from %s', (_, buzzCreatePreReq, rights, expected) => {
  const { shareType, contextId } = startingAudience({ buzzCreatePreReq }, rights, [{ id: 11 }]);
  expect([shareType, contextId]).toEqual(expected);
});

test.each([
  ['{"creation":{"allowedShareOptions":[1,"5"]}}', [1, 5]],
  ['{"creation":null}', undefined],
  ['{"cut', undefined],
  ['', undefined],
])("a post type's settings %j allow %j", (typeMeta, expected) => {
  expect(allowedShareOptionsIn(typeMeta)).toEqual(expected);
});
