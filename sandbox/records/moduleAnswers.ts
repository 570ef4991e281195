import { activityAnswer } from './activities';
import { attachmentsFor } from './attachments';
import { batchInfo } from './batches';
import { learnerModuleAnswer, learnerModules, offerAnswer } from './enrolments';
import { completionPointsOf } from './learnerFigures';
import type { Records } from './makeRecords';
import { isHosted, moduleAnswer, ModuleTypes, newestIdOf, type Module } from './modules';
import { findUsage } from './usages';
import { userNamed, type User } from './users';

/** The module with the user's place in it, which all its versions share. Nothing unless enrolled. */
export function placeIn(records: Records, user: User, module: Module) {
  const own = learnerModules(records, user).find(({ moduleId }) => moduleId === newestIdOf(module));
  return own && { ...own, ...module, preRequisiteModules: own.preRequisiteModules };
}

/** Newest first. */
export const versionsOf = ({ modules }: Records, module: Module) =>
  modules
    .flatMap(({ moduleId, version }) =>
      version?.newestId === newestIdOf(module)
        ? { versionNumber: version.versionNumber, versionName: version.versionName, moduleId }
        : [],
    )
    .sort((a, b) => b.versionNumber - a.versionNumber);

export const activitiesAnswer = (records: Records, user: User, { moduleId }: Module) =>
  records.activities
    .filter((activity) => activity.moduleId === moduleId)
    .flatMap((activity) => {
      const answer = activityAnswer(activity, findUsage(records, user, activity));
      return activity.isTakenTwice ? [{ ...answer, mappingType: 1 }, answer] : [answer];
    });

export function ownAnswer(records: Records, user: User, module: Module) {
  const own = placeIn(records, user, module);
  return {
    ...(own ? learnerModuleAnswer(own) : offerAnswer(records, user, module)),
    enrolledAlready: !!own,
    isCertificateAvailable: !!module.metaInformation.isCertificateAvailable,
    ...(isHosted(module) && { isHostedModule: true, moocModuleId: module.moduleId }),
  };
}

/** Nobody's in particular: it knows neither the learner's place nor the price. */
export function summaryAnswer(module: Module) {
  const { discoverabilityData, modulePrice, moduleCost, authorUserId, ...summary } = moduleAnswer(module);
  return summary;
}

/** What is read before enrolling. A hosted course comes as the self-paced module that plays it. */
export const explorationAnswer = (records: Records, user: User, module: Module) => ({
  ...ownAnswer(records, user, module),
  moduleType: isHosted(module) ? ModuleTypes.SELFPACED : module.moduleType,
});

/** What an enrolled learner works through. */
export function moduleWithActivitiesAnswer(records: Records, user: User, module: Module) {
  const own = placeIn(records, user, module);
  const activities = activitiesAnswer(records, user, module);
  const doneSteps = activities.filter(({ isCompleted }) => isCompleted).map((done) => done.activityOrder);
  const next = activities.find(({ activityOrder }) => !doneSteps.includes(activityOrder));
  const versionList = versionsOf(records, module);
  return {
    ...ownAnswer(records, user, module),
    // A partner numbers its courses itself, and knows nothing of the organisation's other modules.
    moduleId: module.idAtPartner ?? module.moduleId,
    ...(own?.batch && {
      batchInfo: { ...batchInfo(own.batch), attachments: attachmentsFor(records, own.batch.attachmentIds) },
    }),
    activities,
    activityIdToTrigger: (own?.lastAccessedOn && next?.activityId) || 0,
    moduleCompletionPoints: own?.completedOn ? completionPointsOf(own) : undefined,
    ...(module.version && {
      versionList,
      versionDetail: versionList.find(({ moduleId }) => moduleId === module.moduleId),
    }),
  };
}

/** For orders and stops, where an unknown id is the test's mistake. */
export function moduleNumbered({ modules }: Records, id: number) {
  const module = modules.find(({ moduleId }) => moduleId === id);
  if (!module) throw new Error(`The sandbox has no module ${id}.`);
  return module;
}

/** For a stop's `params`. */
export const moduleFor = (records: Records, id: number, userName = 'asha') =>
  explorationAnswer(records, userNamed(records.users, userName), moduleNumbered(records, id));

export const moduleWithActivitiesFor = (records: Records, id: number, userName = 'asha') =>
  moduleWithActivitiesAnswer(records, userNamed(records.users, userName), moduleNumbered(records, id));
