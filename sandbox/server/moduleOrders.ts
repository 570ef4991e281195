/*
 * Puts modules, activities and enrolments into states that a sandbox does not start with, such as
 * locked, withdrawn or versioned. Most orders are thin calls of three helpers that find a record
 * by its number and assign the changes to it in place. Orders that concern the organisation's
 * configuration go through `changeSetting` as well.
 */
import type { Activity } from '../records/activities';
import { inDays } from '../records/dates';
import type { Enrolment } from '../records/enrolments';
import { moduleNumbered } from '../records/moduleAnswers';
import type { Module } from '../records/modules';
import { SettingIds } from '../records/settings';
import { surveyIdFor } from '../records/surveys';
import { recordProgress } from '../records/usages';
import { userNamed } from '../records/users';
import { OWN_ADDRESS } from './ownAddress';
import type { SandboxState } from './routeGroup';

type ChangeSetting = (settingId: number, changes: unknown) => void;

/** What a module can be beside the usual. Those that change a setting are given before the sign-in. */
export function makeModuleOrders(state: SandboxState, changeSetting: ChangeSetting) {
  function activityNumbered(id: number) {
    const activity = state.records.activities.find(({ activityId }) => activityId === id);
    if (!activity) throw new Error(`The sandbox has no activity ${id}.`);
    return activity;
  }

  /** Its `metaInformation` is merged. */
  function changeModule(moduleId: number, { metaInformation, ...changes }: Partial<Module>) {
    const module = moduleNumbered(state.records, moduleId);
    // The merge is one level deep: locking 112 passes just `isDueLockNeeded` and keeps the
    // module's other entries, but an object inside, such as `versionSetting`, is replaced whole.
    // The module gets a new `metaInformation` object, so copies that shared the old one don't
    // change with it.
    Object.assign(module, changes, { metaInformation: { ...module.metaInformation, ...metaInformation } });
  }

  const changeActivity = (activityId: number, changes: Partial<Activity>) =>
    void Object.assign(activityNumbered(activityId), changes);

  function changeEnrolment(moduleId: number, changes: Partial<Enrolment>, userName = 'asha') {
    const { userId } = userNamed(state.records.users, userName);
    // One enrolment is expected per user and module; with several, only the first found is
    // changed.
    const enrolment = state.records.enrolments.find(
      (each) => each.userId === userId && each.moduleId === moduleId,
    );
    if (!enrolment) throw new Error(`${userName} isn't enrolled in ${moduleId}.`);
    Object.assign(enrolment, changes);
  }

  return {
    changeModule,
    changeActivity,
    changeEnrolment,
    completeActivities(activityIds: number[], userName = 'asha') {
      const user = userNamed(state.records.users, userName);
      // Activities are recorded in turn, so an unknown number throws after those before it have
      // been completed.
      for (const id of activityIds) recordProgress(state.records, user, activityNumbered(id), true);
    },
    keepContentOpen: (activityId = 1082) => changeActivity(activityId, { neverCloses: true }),

    withdrawModule: (moduleId: number) => changeModule(moduleId, { isWithdrawn: true }),
    deleteModule(moduleId: number) {
      // Only the module goes: its activities and enrolments stay in the records. The list is
      // replaced, so code must read it from the records afresh instead of holding on to it.
      state.records.modules = state.records.modules.filter((module) => module.moduleId !== moduleId);
    },
    /** It was due on 5 March 2024 at 14:30, by this machine's clock. */
    lockModule(moduleId = 112, userName = 'asha') {
      changeModule(moduleId, { metaInformation: { isDueLockNeeded: true } });
      // Months count from 0, so 2 is March. The local time is then written as UTC. A user without
      // an enrolment makes this throw when the module is already marked for locking.
      changeEnrolment(moduleId, { completionDueDate: new Date(2024, 2, 5, 14, 30).toISOString() }, userName);
    },
    /** By a week from today, which unlocks it. */
    extendDueDate: (moduleId = 112, userName = 'asha') =>
      changeEnrolment(moduleId, { completionDueDate: inDays(7) }, userName),
    lockInJourney: (moduleId = 118) => changeModule(moduleId, { isLockedInJourney: true }),
    /** The learners may enrol when they next try. */
    approveRequests() {
      // Covers the requests made so far; a later one needs this order again.
      for (const request of state.records.approvalRequests) request.isApproved = true;
    },

    giveTheme: (moduleId = 141) => changeModule(moduleId, { metaInformation: { selectedTheme: 1 } }),
    /** A required one. */
    addSurvey(moduleId: number) {
      // The id is derived from the module's present name, so a renaming belongs before this order.
      const surveyId = surveyIdFor(moduleNumbered(state.records, moduleId).name);
      changeModule(moduleId, { metaInformation: { surveyId, isSurveyEnabled: true } });
    },
    // The module's own number serves as `feedbackId`, which lies on the module itself and not in
    // its `metaInformation`.
    addEvaluation: (moduleId: number) =>
      changeModule(moduleId, { feedbackId: moduleId, metaInformation: { isSurveyEnabled: true } }),
    /** Module 134 becomes the third version, after 234 and 334, which have only its first one and two activities. */
    publishVersions(newestId = 134) {
      const { modules, activities } = state.records;
      const versionOf = (versionNumber: number) => ({
        versionNumber,
        versionName: `${2023 + versionNumber} edition`,
        newestId,
      });
      changeSetting(SettingIds.MODULES_CONFIGURATION, {
        selfpacedModuleConfig: { versionConfig: { isVersionEnabled: true } },
      });
      // This must come before the copies are made below, because they take over the
      // `versionSetting` given here.
      changeModule(newestId, {
        version: versionOf(3),
        metaInformation: { versionSetting: { isVersionEnabled: true } },
      });

      const newest = moduleNumbered(state.records, newestId);
      for (const number of [1, 2]) {
        // For 134 this gives 234 as version 1 and 334 as version 2.
        const moduleId = newestId + 100 * number;
        // Version 1 keeps the activities up to order 1, version 2 those up to order 2. The copies
        // carry another `moduleId`, so the second round doesn't pick up those of the first.
        const kept = activities.filter((each) => each.moduleId === newestId && each.activityOrder <= number);
        // A module with a single activity counts 1 in both older versions, not 2 in the second.
        const activityCount = Math.min(number, newest.activityCount);
        modules.push({ ...newest, moduleId, activityCount, version: versionOf(number) });
        // Shifting by 1000 for each version keeps the ids apart: an activity 1341 would be copied
        // as 2341 and 3341.
        activities.push(
          ...kept.map((each) => ({ ...each, moduleId, activityId: each.activityId + 1000 * number })),
        );
      }
    },

    openWallet: (selfRechargeAllowed = true) =>
      changeSetting(SettingIds.LEARNING_WALLET_CONFIGURATION, {
        enabled: true,
        selfRechargeAllowed,
        currencyConfiguration: { currencyName: 'Coin', currencyImage: `${OWN_ADDRESS}/img/coin.png` },
      }),
  };
}
