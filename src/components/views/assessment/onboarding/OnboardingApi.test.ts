import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { IllustrationNames } from '@/theme/IllustrationNames';

import { OnboardingApi } from './OnboardingApi';

test('what has no name is left out, and the other roles keep their icons', async () => {
  signIn();
  stubServer({
    'suggested-roles': () => [{ roleId: 1 }, { roleId: 2, roleName: 'Sales' }],
    skills: () => [
      { skillId: 3, skill: null },
      { skillId: 4, skill: 'Repair' },
    ],
  });
  expect(await OnboardingApi.fetchSuggestedRoles()).toEqual([
    { id: 2, role: 'Sales', icon: IllustrationNames.sales },
  ]);
  expect(await OnboardingApi.fetchOnboardingSkills()).toEqual([{ skillId: 4, skill: 'Repair' }]);
});
