import type { Feature } from '@/navigation/slots';

import { CareerAdvancementWebView } from './career/CareerAdvancementWebView';
import { CareerUpskillingRequest } from './career/CareerUpskillingRequest';
import { MyProfileInfoWebView } from './career/MyProfileInfoWebView';
import { PdfViewer } from './career/PdfViewer';
import { ViewFeatureNotSupported } from './career/ViewFeatureNotSupported';
import { LXPOnboardingAvatarSelection } from './onboarding/LXPOnboardingAvatarSelection';
import { LXPOnboardingRoleSelection } from './onboarding/LXPOnboardingRoleSelection';
import { LXPOnboardingSkillSelection } from './onboarding/LXPOnboardingSkillSelection';
import { MySkillAddListView } from './picker/MySkillAddListView';
import { PendingSkillAssessmentListView } from './ratings/PendingSkillAssessmentListView';
import { SkillAssessmentRequestView } from './ratings/SkillAssessmentRequestView';
import { SkillRatingListView } from './ratings/SkillRatingListView';
import { MySkillExperienceView } from './skill/MySkillExperienceView';
import { MySkillsDetailView } from './skill/MySkillsDetailView';

/** Rating skills, the road through a skill, the newcomer's first steps and the career page. */
export const assessment: Feature = {
  routes: {
    SkillRatingListView: () => SkillRatingListView,
    PendingSkillAssessmentListView: () => PendingSkillAssessmentListView,
    SkillAssessmentRequestView: () => SkillAssessmentRequestView,

    MySkillsDetailView: () => MySkillsDetailView,
    MySkillExperienceView: () => MySkillExperienceView,

    MySkillAddListView: () => MySkillAddListView,

    LXPOnboardingRoleSelection: () => LXPOnboardingRoleSelection,
    LXPOnboardingSkillSelection: () => LXPOnboardingSkillSelection,
    LXPOnboardingAvatarSelection: () => LXPOnboardingAvatarSelection,

    CareerAdvancementWebView: () => CareerAdvancementWebView,
    CareerUpskillingRequest: () => CareerUpskillingRequest,
    PdfViewer: () => PdfViewer,
    MyProfileInfoWebView: () => MyProfileInfoWebView,
    ViewFeatureNotSupported: () => ViewFeatureNotSupported,
  },
};
