import { signIn } from '@test/signIn';

import { ApplicationSettingIds as Ids } from '@/core/tables/applicationSettingIds';

import { SkillFilterHelper as Helper } from './SkillFilterHelper';

const SKILLS = [
  { skillId: 1, programCategoryName: 'B', programCategoryId: 2, programName: 'P' },
  { skillId: 2, programCategoryName: 'A', programCategoryId: 1, programName: 'P' },
  { skillId: 3, programCategoryName: 'B', programCategoryId: 7, programName: 'Q' },
  { skillId: 4 },
];

const offered = (skills: typeof SKILLS) =>
  Helper.getFilterCategoriesFromSkills(skills).map(({ options }) => options.map(({ value }) => value).join());

beforeEach(() => signIn());

test('a group is offered when it leaves a choice and is not switched off', () => {
  expect(offered(SKILLS)).toEqual(['all,others,B,A', 'all,P,Q']);
  expect(offered([{ skillId: 4 }])).toEqual(['all,others']);
  signIn({ appEntitlements: { dashboardConfig: { skills: { filterConfig: { programName: false } } } } });
  expect(offered(SKILLS)).toEqual(['all,others,B,A']);
});

test.each([
  [[], [], [1, 2, 3, 4]],
  [['all'], [], [1, 2, 3, 4]],
  [['others', 'A'], [], [2, 4]],
  [['B'], ['P'], [1]],
])('the categories %j and the programmes %j leave %j', (categories: string[], programs: string[], left) => {
  const groups = Helper.getFilterCategoriesFromSkills(SKILLS).map((group, index) => ({
    ...group,
    options: group.options.map((option) => ({
      ...option,
      isSelected: (index === 0 ? categories : programs).includes(option.value!),
    })),
  }));
  const { skills, filterCount } = Helper.getFilteredSkills(groups, SKILLS);
  expect(skills.map(({ skillId }) => skillId)).toEqual(left);
  expect(filterCount).toBe(categories.length + programs.length);
});

test.each([
  [undefined, [1, 2]],
  [{}, []],
  [{ skillCategoryIds: [2, 7] }, [2]],
])('with the score configuration %j the chips are %j', (configuration, ids) => {
  signIn({ settings: configuration && { [Ids.SKILL_SCORE_CONFIGURATION]: configuration } });
  expect(Helper.getProgramCategoryFilters(SKILLS).map(({ id }) => id)).toEqual(ids);
});
