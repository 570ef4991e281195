import type { Feature } from '@/navigation/slots';

/** Rating skills, the road through a skill, the newcomer's first steps and the career page. */
export const assessment: Feature = {
  routes: {
    SkillRatingListView: () =>
      (require('./ratings/SkillRatingListView') as typeof import('./ratings/SkillRatingListView'))
        .SkillRatingListView,
    PendingSkillAssessmentListView: () =>
      (
        require('./ratings/PendingSkillAssessmentListView') as typeof import('./ratings/PendingSkillAssessmentListView')
      ).PendingSkillAssessmentListView,
    SkillAssessmentRequestView: () =>
      (
        require('./ratings/SkillAssessmentRequestView') as typeof import('./ratings/SkillAssessmentRequestView')
      ).SkillAssessmentRequestView,

    MySkillsDetailView: () =>
      (require('./skill/MySkillsDetailView') as typeof import('./skill/MySkillsDetailView'))
        .MySkillsDetailView,
    MySkillExperienceView: () =>
      (require('./skill/MySkillExperienceView') as typeof import('./skill/MySkillExperienceView'))
        .MySkillExperienceView,

    MySkillAddListView: () =>
      (require('./picker/MySkillAddListView') as typeof import('./picker/MySkillAddListView'))
        .MySkillAddListView,

    LXPOnboardingRoleSelection: () =>
      (
        require('./onboarding/LXPOnboardingRoleSelection') as typeof import('./onboarding/LXPOnboardingRoleSelection')
      ).LXPOnboardingRoleSelection,
    LXPOnboardingSkillSelection: () =>
      (
        require('./onboarding/LXPOnboardingSkillSelection') as typeof import('./onboarding/LXPOnboardingSkillSelection')
      ).LXPOnboardingSkillSelection,
    LXPOnboardingAvatarSelection: () =>
      (
        require('./onboarding/LXPOnboardingAvatarSelection') as typeof import('./onboarding/LXPOnboardingAvatarSelection')
      ).LXPOnboardingAvatarSelection,

    CareerAdvancementWebView: () =>
      (require('./career/CareerAdvancementWebView') as typeof import('./career/CareerAdvancementWebView'))
        .CareerAdvancementWebView,
    CareerUpskillingRequest: () =>
      (require('./career/CareerUpskillingRequest') as typeof import('./career/CareerUpskillingRequest'))
        .CareerUpskillingRequest,
    PdfViewer: () => (require('./career/PdfViewer') as typeof import('./career/PdfViewer')).PdfViewer,
    MyProfileInfoWebView: () =>
      (require('./career/MyProfileInfoWebView') as typeof import('./career/MyProfileInfoWebView'))
        .MyProfileInfoWebView,
    ViewFeatureNotSupported: () =>
      (require('./career/ViewFeatureNotSupported') as typeof import('./career/ViewFeatureNotSupported'))
        .ViewFeatureNotSupported,
  },
};
