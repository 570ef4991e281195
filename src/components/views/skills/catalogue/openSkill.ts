import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import type { Skill } from '@/models/skill/Skill';

export const openSkill = (navigation: Navigator, { skillId }: Skill) =>
  navigateTo(navigation, RouteNames.SKILL_SCREEN_VIEW, { skillId, isDeepLinking: false });
