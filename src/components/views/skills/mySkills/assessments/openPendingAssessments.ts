import { type Navigator, navigateTo } from '@/core/navigateTo';
import { texts } from '@/language/texts';

export const openPendingAssessments = (navigation: Navigator) =>
  navigateTo(navigation, 'PendingSkillAssessmentListView', { headerTitle: texts().mySkills.skillAssessment });
