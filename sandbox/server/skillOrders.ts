/*
 * Builds functions that prepare the skill features of a sandbox: which widgets and products are
 * switched on, and which skills a user holds. Switches go through `changeSetting`, while skills,
 * holds and career steps are written straight into the records. Functions that concern one user
 * find that user by name first and then work with the `userId`.
 */
import { CareerStates, careerStepOf } from '../records/careerSteps';
import { findHold, holds, Origins, type LearnerSkill } from '../records/learnerSkills';
import { roleSkills } from '../records/roleSkills';
import { SettingIds } from '../records/settings';
import { AssessmentStates } from '../records/skillAssessments';
import { skillNumbered } from '../records/skills';
import { userNamed } from '../records/users';
import { membersOf } from './parsed';
import type { SandboxState } from './routeGroup';

type ChangeSetting = (settingId: number, changes: unknown) => void;

interface MySkillsOptions {
  showRoleTile?: boolean;
  disableSkillAssessments?: boolean;
  excludeNonTovrinSkills?: boolean;
}

/** Those that change a setting belong before the sign-in. */
export function makeSkillOrders(state: SandboxState, changeSetting: ChangeSetting) {
  const named = (userName: string) => userNamed(state.records.users, userName);
  // `options` is spread last, so a caller's `title` or `enabled` wins over the defaults here.
  const showWidget = (key: string, options: object) =>
    changeSetting(SettingIds.CLIENT_ENTITLEMENTS, {
      appEntitlements: { dashboardConfig: { [key]: { enabled: true, title: '', ...options } } },
    });
  const showMySkills = (options: MySkillsOptions = {}) => showWidget('mySkills', options);

  // The present value may be absent, a single product or a list, and `flat` turns each into one
  // list: 'a' and ['a'] both become ['a', product], and nothing becomes [product].
  function addProduct(product: string) {
    const { clientProducts } = membersOf(
      state.records.organisation.settings[SettingIds.SYSTEM_CONFIGURATION],
    );
    changeSetting(SettingIds.SYSTEM_CONFIGURATION, {
      clientProducts: [clientProducts ?? [], product].flat(),
    });
  }

  return {
    /** Appends the widget to the dashboard. */
    showMySkills,
    /** Levels and ratings, with the widget. */
    openGrowthEdition(options: MySkillsOptions = {}) {
      addProduct('radovizuz');
      showMySkills(options);
    },
    /** Scores and their assessments, with the widget. */
    openProEdition(options: MySkillsOptions = {}) {
      addProduct('zidova');
      showMySkills(options);
    },
    showProgramScores: (sortOrder?: 'score' | 'name') =>
      showWidget('program', { showProgramScore: true, sortOrder }),
    letManagersAssess: () =>
      changeSetting(SettingIds.SKILL_SCORE_CONFIGURATION, {
        managerAssesmentConfiguration: { isEnabled: true },
      }),

    /** As if the learner had chosen them, at the first level. */
    addSkills(skillIds = [19, 20, 21, 22], userName = 'asha') {
      // A skill that the user holds already keeps its level and origin, since only missing ones
      // are pushed.
      const { records } = state;
      const user = named(userName);
      for (const skill of skillIds.map((id) => skillNumbered(records, id)))
        if (!findHold(records, user, skill.skillId))
          records.learnerSkills.push(holds(user.userId, skill, 1, { enrollmentType: Origins.INTEREST }));
    },
    /** So many skills to rate in one go. */
    askForRatings(total = 25, userName = 'asha') {
      // `total` counts what already waits for a rating, so only the difference is added. If 3
      // holds are waiting and `total` is 25, the first 22 further role skills are added, or fewer
      // if the list runs out.
      const { heldRoleSkills, learnerSkills } = state.records;
      const { userId } = named(userName);
      // A level of 0 counts as unrated, which is how the holds added below start.
      const isAsked = (hold: LearnerSkill) =>
        hold.userId === userId && !hold.competencyLevel && hold.status === AssessmentStates.PENDING;
      const known = [...heldRoleSkills, ...learnerSkills.filter(({ skillId }) => skillId === 18)];
      // Leaves out role skills that this user holds, rated or not, so none is held twice.
      const further = roleSkills.filter(
        (skill) => !heldRoleSkills.some((hold) => hold.userId === userId && hold.skillId === skill.skillId),
      );
      // Without `Math.max` a negative difference would make `slice` count from the end and add
      // skills when enough are waiting.
      for (const skill of further.slice(0, Math.max(0, total - known.filter(isAsked).length)))
        heldRoleSkills.push(holds(userId, skill, 0));
    },
    // Throws when the user doesn't hold the skill, so a mistyped id can't pass unnoticed.
    changeLearnerSkill(skillId: number, changes: Partial<LearnerSkill>, userName = 'asha') {
      const hold = findHold(state.records, named(userName), skillId);
      if (!hold) throw new Error(`"${userName}" doesn't hold skill ${skillId}.`);
      Object.assign(hold, changes);
    },
    /** From the catalogue, and so from everybody. */
    removeSkill(id: number) {
      const { records } = state;
      // The skill is looked up before anything is filtered; both lists are then replaced by new
      // arrays, so a reference taken earlier still shows the old ones.
      const removed = skillNumbered(records, id);
      records.skills = records.skills.filter((skill) => skill !== removed);
      records.learnerSkills = records.learnerSkills.filter(({ skillId }) => skillId !== id);
    },
    /** 1 in review, 2 approved, 3 sent back, 4 under way. */
    requestCareerStep(status: number = CareerStates.APPROVED, isMappingAvailable = true, userName = 'asha') {
      const { records } = state;
      const { userId } = named(userName);
      // Drops the user's earlier steps, so a second request replaces the first instead of adding
      // to it.
      const others = records.careerSteps.filter((step) => step.userId !== userId);
      records.careerSteps = [...others, careerStepOf(userId, status, isMappingAvailable)];
    },
  };
}
