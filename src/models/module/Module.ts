import { AppConfig } from '@/core/AppConfig';
import { moment } from '@/core/base/dates';
import { parseObject } from '@/core/base/json';
import { Partners } from '@/core/tables/partners';
import { texts } from '@/language/texts';
import * as enrolmentTypes from '@/models/codes/enrolmentTypes';
import { ModuleStates, ModuleStatus } from '@/models/codes/moduleStates';
import { CertificateContextTypes, ModuleTypes } from '@/models/codes/moduleTypes';
import { getMOOCPartnerIdLogo } from '@/models/partners/MoocProviders';

import * as classroom from './classroomRules';
import { EditableModule } from './EditableModule';
import * as enrolment from './enrolment';
import { isWithinScheduledDuration } from './liveSessionRules';
import * as alerts from './moduleAlerts';
import type { ModuleAttribute, ModuleJson } from './ModuleJson';
import * as labels from './moduleLabels';
import { ACTIVITY_VIDEO_COUNT, getThemeVideoUrl, PosterImages } from './moduleMedia';
import { getSharableLink, shareDataOf } from './moduleSharing';
import { toDate } from './toDate';
import { onUnEnrollModule, showUnEnrollModuleAlert } from './unEnrolment';

/**
 * One course unit of any kind. Its fields stand in `ModuleFields`, the questions about its
 * activities in `ModuleActivities`, its setters in `EditableModule`.
 */
export class Module<Json extends ModuleJson = ModuleJson> extends EditableModule<Json> {
  static readonly ModuleTypes = ModuleTypes;
  static readonly States = ModuleStates;
  static readonly Status = ModuleStatus;
  static readonly ModuleEnrollmentTypes = enrolmentTypes.ModuleEnrollmentTypes;
  static readonly EnrollmentTypes = enrolmentTypes.EnrollmentTypes;
  static readonly ParticipantMode = enrolmentTypes.ParticipantMode;
  static readonly ModuleEnrollmentErrorCode = enrolmentTypes.ModuleEnrollmentErrorCode;
  static readonly CertificateContextTypes = CertificateContextTypes;
  static readonly PosterImages = PosterImages;

  static readonly checkForPreEnrollCriteria = enrolment.checkForPreEnrollCriteria;
  static readonly checkForApproval = enrolment.checkForApproval;
  static readonly getModuleApprovalStatus = enrolment.getModuleApprovalStatus;
  static readonly onEnroll = enrolment.onEnroll;
  static readonly directEnroll = enrolment.directEnroll;
  static readonly getReporteeEnrollToModuleUrl = enrolment.getReporteeEnrollToModuleUrl;
  static readonly showUnEnrollModuleAlert = showUnEnrollModuleAlert;
  static readonly onUnEnrollModule = onUnEnrollModule;
  static readonly getSharableLink = getSharableLink;

  static readonly doesThisClassroomModuleBatchHasAnyConflicts =
    alerts.doesThisClassroomModuleBatchHasAnyConflicts;
  static readonly showClassroomModulesConflictAlert = alerts.showClassroomModulesConflictAlert;
  static readonly showModuleNotCompatibleAlert = alerts.showModuleNotCompatibleAlert;

  static readonly mapModuleTypeToModuleName = labels.mapModuleTypeToModuleName;
  static readonly getModuleTypesAndNames = labels.getModuleTypesAndNames;
  static readonly getModuleTypeText = labels.getModuleTypeText;
  static readonly getModuleTextByType = labels.getModuleTextByType;
  static readonly getClassroomModuleActivityMappedTypeName = labels.getClassroomModuleActivityMappedTypeName;
  static readonly getModuleBackgroundColorByType = labels.getModuleBackgroundColorByType;
  static readonly getTabRouteName = labels.getTabRouteName;

  // Kind and state

  isSelfPaced() {
    return this.moduleType === ModuleTypes.SELFPACED;
  }

  isLiveModule() {
    return this.moduleType === ModuleTypes.LIVE;
  }

  isMOOCModule() {
    return this.moduleType === ModuleTypes.MOOC;
  }

  isClassRoomModule() {
    return this.moduleType === ModuleTypes.CLASSROOM;
  }

  isOjtModule() {
    return this.moduleType === ModuleTypes.OJT;
  }

  isNew() {
    return this.moduleId === 0;
  }

  isDraft() {
    return this.state === ModuleStates.DRAFT || (this.isReOpened() && !this.isClassRoomModule());
  }

  isReOpened() {
    return this.state === ModuleStates.REOPENED;
  }

  isVersionEnabled() {
    return !!this.getMetaInformation().versionSetting?.isVersionEnabled;
  }

  isThisModuleMobileCompatible() {
    return this.getMetaInformation().mobileCompatability !== false;
  }

  isModuleExpired() {
    const { isFixedDueDate } = this.getMetaInformation();
    return !!isFixedDueDate && !!this.moduleDueDate && moment().isAfter(this.moduleDueDate);
  }

  // Enrolment and the classroom

  isUserSelfEnrolledToModule() {
    return this.enrollmentType === enrolmentTypes.ModuleEnrollmentTypes.SELF;
  }

  isUserSelfEnrolledToBatch(batchId: number) {
    return classroom.isUserSelfEnrolledToBatch(this, batchId);
  }

  isUnenrollRestrictedFromBatch() {
    return classroom.isUnenrollRestrictedFromBatch(this);
  }

  canShowUnenroll() {
    return this.isInWaitlist || (this.isUserSelfEnrolledToModule() && !this.isUnenrollRestrictedFromBatch());
  }

  isSurveyTaken() {
    return classroom.isSurveyTaken(this);
  }

  isUserPresentInModule() {
    return classroom.isUserPresentInModule(this);
  }

  isClassRoomModulePublished() {
    return this.state === ModuleStates.PUBLISHED;
  }

  isClassRoomModuleCompleted(module: ModuleJson = this) {
    return classroom.isClassRoomModuleCompleted(module);
  }

  // Live sessions

  getIsExternalProvider() {
    return this.isExternalProvider;
  }

  isLiveV2() {
    return this.getMetaInformation().moduleCourseType === Partners.TOVRIN_LIVE_V2;
  }

  isMSTeams() {
    return this.getMetaInformation().moduleCourseType === Partners.MS_TEAMS;
  }

  isSessionRecorded() {
    return !!this.getMetaInformation().recordSession && !this.isMSTeams();
  }

  /** Lists tell it of the module itself, its details in the description of the session. */
  hasRecording() {
    return this.isRecordingAvailable || !!this.getMetaInformation().isRecordingAvailable;
  }

  isSessionRecordingAvailable() {
    const { recordSession, isRecordingAvailable } = this.getMetaInformation();
    return this.isLiveModule() && !this.isComplete && !!recordSession && !!isRecordingAvailable;
  }

  /** The outside service hasn't reported the end of the meeting yet. */
  isSyncingInProgress() {
    return this.isHeldOutside() && !this.getMetaInformation().meetingEndTime;
  }

  isSessionWithInScheduledDuration() {
    return this.isExternalProvider && isWithinScheduledDuration(this.getMetaInformation());
  }

  /** An outside session that is over and has nothing to replay, or not yet. */
  isNotAllowedToOpenModule() {
    if (!this.isLiveModule() || !this.isHeldOutside() || this.isSessionWithInScheduledDuration())
      return false;
    return !this.isSessionRecorded() || this.isSyncingInProgress();
  }

  private isHeldOutside() {
    return this.isExternalProvider && this.state === ModuleStates.PUBLISHED;
  }

  // What screens show

  get preRequisiteModuleIds() {
    return this.preRequisiteModules.map((module) => module.moduleId);
  }

  get preRequisiteModuleNames() {
    return this.preRequisiteModules.map((module) => module.name);
  }

  getPreRequisiteModuleIds() {
    return this.preRequisiteModuleIds;
  }

  getPreRequisiteModuleNames() {
    return this.preRequisiteModuleNames;
  }

  get launchingActivityId() {
    return 0;
  }

  get dateMomentForOrdering() {
    if (this.isSelfPaced()) return this.isDraft() ? undefined : this.moduleDueDate;
    if (!this.isLiveModule()) return undefined;
    return this.isDraft() ? toDate(this.getMetaInformation().scheduledDate) : this.publishDate;
  }

  get shareModuleData() {
    return shareDataOf(this);
  }

  getModuleTypeName() {
    const kind = labels.getModuleTypesAndNames().find((each) => each.moduleType === this.moduleType);
    return kind ? `${this.moocCourseProviderName} ${kind.typeName}` : '';
  }

  getModulePriceText(price?: number, walletPrice?: number | null) {
    if (typeof walletPrice === 'number') return AppConfig.getWalletPrice(price, walletPrice);
    return this.modulePrice > 0 ? this.modulePrice : texts().common.freeText;
  }

  getSelfPacedModuleImage(module: ModuleJson = this) {
    return module.moduleTypeImageUrl;
  }

  getMOOCPartnerIdLogo(partnerId = this.moocPartnerId) {
    return getMOOCPartnerIdLogo(partnerId);
  }

  getLaunchVideoUrl() {
    return getThemeVideoUrl(this.selectedTheme, 'welcome');
  }

  getModuleCompletionUrl() {
    return getThemeVideoUrl(this.selectedTheme, 'complete');
  }

  getActivityCompletionUrl(index: number) {
    return getThemeVideoUrl(this.selectedTheme, (index % ACTIVITY_VIDEO_COUNT) + 1);
  }

  isAttributePrivate(attributeMeta?: string | null) {
    return !!parseObject(attributeMeta)?.isPrivate;
  }

  getAvailablePublicAttributes<Attribute extends ModuleAttribute>(attributes?: Attribute[] | null) {
    return (attributes ?? []).filter(
      ({ attributeMeta, attributeValue }) =>
        !this.isAttributePrivate(attributeMeta) && attributeValue?.trim(),
    );
  }
}
