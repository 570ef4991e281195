import { SEEN, withOnly } from '../home/dashboardSteps';
import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const GRID = { route: 'MaxedSingleWidgetView', params: { key: 17, title: 'My Skills' } } as const;
const ASSESS = { press: 'Take a Skill Assessment' };

const putOnTop = withOnly();

/** Leaves the learner these skills, so that a card's controls are the only ones of their name. */
function holdOnly({ records }: Sandbox, ...ids: number[]) {
  records.learnerSkills = records.learnerSkills.filter(({ skillId }) => ids.includes(skillId));
}

const withOwnChoice =
  (changes = {}) =>
  (sandbox: Sandbox) => {
    sandbox.orders.openGrowthEdition();
    sandbox.orders.changeLearnerSkill(18, changes);
    holdOnly(sandbox, 18);
  };

export const stops: Stop[] = [
  {
    name: 'my skills on home, with scores and a career step',
    arrange(sandbox) {
      sandbox.orders.openProEdition({ showRoleTile: true });
      sandbox.orders.requestCareerStep();
      for (const id of [11, 13]) sandbox.orders.changeLearnerSkill(id, { isSkillPinned: true });
      putOnTop(sandbox);
    },
    steps: [SEEN],
    shows: ['Field Officer', 'Start Upskilling', 'my-skills-strip'],
  },
  {
    name: 'my skills, with levels',
    ...GRID,
    arrange({ orders }) {
      orders.openGrowthEdition();
      orders.addSkills();
      orders.changeLearnerSkill(17, { careerSkillEnrolledOn: new Date().toISOString(), enrollmentType: 3 });
    },
    steps: [{ press: 'For Your Role' }],
    shows: ['Unlock your learning', 'Digital Tools', 'Leading a Team'],
  },
  {
    name: 'my skills, none',
    ...GRID,
    arrange: (sandbox) => holdOnly(sandbox),
    shows: ["You don't have any Skills assigned."],
  },
  {
    name: 'no skill left to add',
    ...GRID,
    arrange: ({ orders }) => orders.addSkills(),
    steps: [{ press: 'Add New Skill' }],
    shows: ['View Enrolled Skills'],
  },
  {
    name: 'no manager to assess a skill',
    user: 'mateo',
    ...GRID,
    arrange(sandbox) {
      sandbox.orders.openGrowthEdition();
      sandbox.orders.letManagersAssess();
      holdOnly(sandbox, 15, 18);
    },
    steps: [{ press: 'You do not have a manager assigned. Please contact HR/L&D team.' }],
    shows: ['Manager field is blank. Please contact HR/L&D team to update and retry this assessment.'],
  },
  {
    name: 'rating a skill',
    ...GRID,
    arrange: withOwnChoice(),
    steps: [ASSESS, { press: 'level-3' }],
    shows: ['Self Rating', 'level-bar'],
  },
  {
    name: 'a rating is saved',
    ...GRID,
    arrange: withOwnChoice(),
    steps: [ASSESS, { press: 'level-3' }, { press: 'rating-sheet-primary' }],
    shows: ['Assessment Completed!'],
  },
  {
    name: 'an assessment that is only on the web',
    ...GRID,
    arrange: withOwnChoice({ assessmentType: 7 }),
    steps: [ASSESS],
    shows: ['Please login from web to access it.'],
  },
  {
    name: 'an adaptive assessment',
    ...GRID,
    arrange(sandbox) {
      sandbox.orders.openProEdition();
      holdOnly(sandbox, 17);
    },
    steps: [ASSESS],
    shows: ['embedded-page'],
  },
];
