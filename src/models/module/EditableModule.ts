import { type DateInput, moment } from '@/core/base/dates';
import type { JsonObject } from '@/core/base/json';
import { ModuleStates } from '@/models/codes/moduleStates';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { getHostedModuleInfo } from '@/models/partners/getHostedModuleInfo';

import { ModuleActivities } from './ModuleActivities';
import type { ModuleJson, ModuleMeta, PreRequisiteModule } from './ModuleJson';
import { toDate } from './toDate';

const CREATE_PATHS: Record<number, string> = {
  [ModuleTypes.SELFPACED]: 'api/module/create',
  [ModuleTypes.LIVE]: 'api/module/createLiveModule',
  [ModuleTypes.CLASSROOM]: 'api/module/createClassRoomModule',
};

type SessionPlan = { scheduledDate: DateInput } & Pick<
  ModuleMeta,
  | 'sessionDuration'
  | 'learnerCount'
  | 'sessionPresenterId'
  | 'sessionPresenterUserName'
  | 'sessionPresenterName'
>;

interface Publication extends Pick<ModuleJson, 'moduleDueDate'> {
  autoPublish: boolean;
  preRequisiteModules: PreRequisiteModule[];
}

/** How a `Module` is changed: filled in on the device, saved, published. */
export abstract class EditableModule<Json extends ModuleJson> extends ModuleActivities<Json> {
  setModuleId(moduleId: number) {
    this.moduleId = moduleId;
  }

  setLessonId(lessonId: number) {
    this.lessonId = lessonId;
  }

  setName(name: string) {
    this.name = name;
  }

  setDescription(description: string) {
    this.description = description;
  }

  setState(state: number) {
    this.state = state;
  }

  setMetaInfo(text: string) {
    this.metaInformation = text;
  }

  setActualSessionDuration(attendance: JsonObject) {
    this.actualSessionDuration = attendance;
  }

  set shareUrl(link: string | undefined) {
    this.sharableLink = link ?? '';
  }

  /** Looks the partner up again, for a record that was built before the partner list had come. */
  setHostedModuleInfo() {
    this.hostedModuleInfo = getHostedModuleInfo(this.moocPartnerId);
  }

  get createMethodName() {
    return CREATE_PATHS[this.moduleType] ?? '';
  }

  /** Creating a live module answers with three values, creating any other with its id. */
  consumeCreateMethodResult(
    result: number | { moduleId: number; lessonId: number; metaInformation: string },
  ) {
    if (!this.createMethodName) return;
    if (typeof result === 'number') return this.setModuleId(result);
    this.moduleId = result.moduleId;
    this.lessonId = result.lessonId;
    this.metaInformation = result.metaInformation;
  }

  getMetaInformationObject() {
    const { surveyId, moduleCourseType, maintainSequence, isCertificateAvailable } = this;
    return { surveyId, moduleCourseType, maintainSequence, isCertificateAvailable };
  }

  setMetaInformation(plan: SessionPlan) {
    this.metaInformation = JSON.stringify({
      scheduledDate: moment(plan.scheduledDate),
      sessionDuration: plan.sessionDuration,
      learnerCount: plan.learnerCount,
      sessionPresenterId: plan.sessionPresenterId,
      sessionPresenterUserName: plan.sessionPresenterUserName,
      sessionPresenterName: plan.sessionPresenterName,
    });
  }

  markPublished({ moduleDueDate, autoPublish, preRequisiteModules }: Publication) {
    this.state = ModuleStates.PUBLISHED;
    this.moduleDueDate = toDate(moduleDueDate);
    this.autoPublish = autoPublish;
    this.preRequisiteModules = [...preRequisiteModules];
  }
}
