/*
 * Builds the catalogue's modules on selling, all passed to underSkill in one list. Each call to a
 * module builder takes a number, a title and the details, with a partner in between for the two
 * partner courses. The activity builders fill the steps, and wrappers such as optional or
 * beforeClass go around an activity that has already been built.
 */
import { partners } from '../partners';
import { skills } from '../skills';
import {
  afterClass,
  assignment,
  beforeClass,
  document,
  flashcards,
  onTheWeb,
  optional,
  quiz,
  video,
  youTube,
} from './activityBuilders';
import { classroom, onTheJob, partnerCourse, selfPaced, underSkill } from './moduleBuilders';

/**
 * A function, so nothing is built on import and each call runs the builders again. Other records
 * refer to these modules by bare number: course collection 3 lists 124, 125 and 127, and the
 * content collections use all six. A changed number must be changed there too, since no type ties
 * the two together.
 */
export const selling = () =>
  underSkill(skills.selling, [
    selfPaced(123, 'Planning Your Territory', {
      description: 'Less driving, more selling: rank your accounts and build a week around the best.',
      rating: 4.5,
      steps: [
        video('A, B and C Accounts', 7),
        document('Route Planner', 2, 'xlsx'),
        assignment('Plan Next Week', 20),
      ],
    }),
    partnerCourse(124, 'Questions That Uncover Needs', partners.hosted, {
      description: 'Talk less and learn more in the first ten minutes of a sales call.',
      // Here, this is another module.
      idAtPartner: 101,
      rating: 4.6,
      steps: [
        video('Open, Probe, Confirm', 8),
        document('Twenty Questions to Take Along', 2),
        quiz('Pick the Better Question', 6),
      ],
    }),
    selfPaced(125, 'When They Say It Costs Too Much', {
      description: 'Answer a price objection with value before you reach for a discount.',
      rating: 4.8,
      steps: [
        optional(youTube('What "Too Expensive" Means', 7)),
        optional(flashcards('Objection and Answer', 14)),
        optional(assignment('Record Your Reply', 10)),
      ],
    }),
    partnerCourse(126, 'The Harbour Deal: A Negotiation Game', partners.desktopOnly, {
      description: 'Bargain with six traders, and see what each concession really cost you.',
      estimatedTime: 150,
    }),
    classroom(127, 'Negotiation Bootcamp', {
      description:
        '<p>Two days of <strong>filmed role plays</strong> with buyers who have heard it all before.</p>',
      estimatedTime: 720,
      hasCertificate: true,
      rating: 4.9,
      modulePrice: 25,
      needsApproval: true,
      steps: [
        beforeClass(assignment('Bring a Deal You Lost', 15)),
        afterClass(onTheWeb('GROUPWORK', 'Review a Recording Together')),
      ],
    }),
    onTheJob(128, 'Your First Joint Sales Call', {
      description: 'You lead the call; your manager watches and signs off the checklist.',
      estimatedTime: 90,
    }),
  ]);
