import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { FilterCategory } from '@/components/filters/FilterCategory';
import type { MyProfileMode } from '@/core/tables/myProfileMode';
import type { FromLink } from '@/models/module/moduleRoutes';

type Action = () => void;

export interface SearchHandle {
  /** Opens or closes the search field, without a transition. */
  toggleSearch(open: boolean): void;
}

export interface SearchableParams extends FromLink {
  headerRef?: Ref<SearchHandle>;
  title?: string;
  canShowTitle?: boolean;
  showBetaTag?: boolean;

  enableSearch?: boolean;
  searchText?: string;
  placeholderText?: string;
  /** Told of texts from three letters on, and of the empty one after clearing. */
  onChangeText?: (text: string) => void;
  /** After a pause in typing, or at once on the search key. */
  onSubmit?: (text: string) => void;
  /** After the user has closed the field. */
  clearSearch?: Action;
  /** The field doesn't take the focus when it opens. */
  triggerAutomaticSearch?: boolean;

  canShowViewAs?: boolean;
  onPressViewAs?: Action;
  canShowDownloadIcon?: boolean;
  onPressDownload?: Action;
  /** In place of the download icon. */
  showSpinner?: boolean;
  canShowSortIcon?: boolean;
  onClickSortIcon?: Action;

  enableFilter?: boolean;
  filterCategories?: readonly FilterCategory[];
  filterUnsortedOptions?: readonly string[];
  /** A method, so that a screen may take back its own kind of category. */
  onFilterApply?(categories: FilterCategory[]): void;
  onFilterReset?: Action;

  iconWithLabel?: { icon: string; onPress?: Action; buttonTitle?: string };
}

export interface ShareParams {
  openShareModal?: Action;
  fetchingBuzzOptionsForShare?: boolean;
}

interface Title {
  title?: string;
}

interface HeaderTitle {
  headerTitle?: string;
}

export interface AssessmentPageParams extends HeaderTitle {
  showHeader?: boolean;
  onClose?: Action;
  isDripJourney?: boolean;
}

/** What each route's row reads. It is part of that route's `RouteParams`; a screen sets it with `useHeader`. */
export interface HeaderParams {
  HomeScreen: { hideHeader?: boolean };

  // Modules and activities
  ModuleDetailsView: FromLink & ShareParams & { onModuleItemClose?: Action };
  EnrollReporteesToModule: { key?: number | string; toggleFilter?: Action };
  ClassroomModuleView: ShareParams & {
    moduleData?: { name?: string };
    showBarcodeScanner?: boolean;
    onPressBarcodeScanner?: Action;
  };
  MOOCModuleView: {
    selectedModule?: { moduleName?: string; name?: string };
    /** Says whether the screen has dealt with the press. */
    backPress?: () => boolean | void;
  };
  SurveyView: { showCertificate?: boolean; formSubmited?: boolean; moduleData?: object };
  CustomWebURLWithParamsView: Title;
  ArtifactView: {
    /** In place of the usual way back. */
    onBack?: Action;
    isAlreadyRated?: boolean;
    enableRating?: boolean;
    onPressRateIcon?: Action;
    onPressShareIcon?: Action;
    fetchingBuzzOptionsForShare?: boolean;
  };
  AttachmentView: { handleBack?: Action };
  MaxedSingleWidgetView: Omit<SearchableParams, 'headerRef'>;
  ContentCollectionDetailView: SearchableParams;

  // Skills and journeys
  SkillExploreView: { onGoBack?: Action };
  MySkillExperienceView: SearchableParams;
  MySkillAddListView: SearchableParams;
  PendingSkillAssessmentListView: HeaderTitle;
  SkillRatingListView: HeaderTitle;
  SkillAssessmentRequestView: HeaderTitle;
  CareerUpskillingRequest: HeaderTitle;
  JourneyView: HeaderTitle;
  JourneyDetailsView: HeaderTitle & FromLink;
  JourneyTabView: SearchableParams;
  JourneyWidgetView: SearchableParams;
  SelfEnrolableJourneysListView: SearchableParams;
  SelfEnrolableJourneyElements: Title & FromLink;
  SkillJourneyFullscreenView: Title;
  AdaptiveJourneyMoreSkillsInfoView: SearchableParams;

  // Feed, teams, chat and contests
  CreateBuzzView: { onClose?: Action };
  BuzzView: FromLink;
  ChatWindow: {
    conversation?: { name?: string | null; profilePic?: string | null; isTeam?: boolean };
    status?: string;
  };
  ChatAttachmentView: {
    hideHeader?: boolean;
    userDetails?: { name?: string | null };
    messageItem?: { sentOn?: number | string | Date | null };
  };
  UserSelectionList: Title;
  TeamView: SearchableParams & { teamId?: number | string };
  AddTeamView: {
    isInEditMode?: boolean;
    canCreateTeam?: boolean;
    isTeamUpdateInProgress?: boolean;
    createCallBack?: Action;
  };
  LeaderboardUsersProfileView: Title;
  ContestView: HeaderTitle & { headerStyle?: StyleProp<ViewStyle>; headerTransparent?: boolean };

  // Evaluations and on-the-job training
  PendingAssessmentFeedbacks: SearchableParams;
  AssessmentScoresheet: SearchableParams;
  AssessmentEvaluationTabView: SearchableParams;
  AssessmentFeedbackWebView: Title;
  ClassroomCompletionView: Title;
  PeopleEvaluationWebView: AssessmentPageParams;
  AdaptiveAssesmentWebView: AssessmentPageParams;
  OJT_TAB_VIEW: SearchableParams;
  OJT_HISTORY: SearchableParams;
  OJT_OTP_VIEW: HeaderTitle;
  OJT_WEB_VIEW: HeaderTitle & { backPress?: Action };

  // Managers
  MyPeopleAnalyticsView: SearchableParams;
  MyReporteesView: FromLink;
  MyRrporteeWebView: HeaderTitle & { onGoBack?: Action };
  ReporteeAnalyticsView: Title;
  ReporteeModuleDetailsView: SearchableParams;
  ReporteeParticipationView: SearchableParams;
  ReporteeAverageCompletionView: SearchableParams;
  ReporteeModuleLearnersView: SearchableParams;
  JourneyAnalyticsLearnerProgressView: Title;
  ViewOrAddSelectedModulesView: SearchableParams;
  moduleSelectionScreen: SearchableParams;
  CoachingCreationView: { handleBack?: Action };

  // The user's own pages
  MyProfileView: {
    mode?: MyProfileMode;
    onPress?: Action;
    isUpdating?: boolean;
    isInitialPasswordReDirect?: boolean;
  };
  MyProfileInfoWebView: { onGoBack?: Action };
  CalendarView: {
    views?: { CALENDAR_VIEW?: number; LIST_VIEW: number };
    currentView?: number;
    handleSwitch?: Action;
  };
  CertificateView: Title;
  MyCertificateView: Title;
  CreateCertificateView: { saveCertificate?: Action; showSpinner?: boolean };
  AwtView: { onClose?: Action };
}
