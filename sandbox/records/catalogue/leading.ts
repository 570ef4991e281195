/*
 * Lists the modules of the leadership skill, two taught in class and one self-paced, and passes
 * them to underSkill for records and activities. The classroom ones get their dates from
 * makeBatches, which ties a batch to its module by number: 1381 belongs to 138 and 1391 to 139.
 */
import { skills } from '../skills';
import { afterClass, beforeClass, document, inClass, onTheWeb, video } from './activityBuilders';
import { classroom, selfPaced, underSkill } from './moduleBuilders';

/**
 * The classroom entries state their estimatedTime, because a sum over the steps would leave out
 * the session itself. Module 140 can rely on the sum.
 */
export const leading = () =>
  underSkill(skills.leading, [
    classroom(138, 'Coaching on a Ride-Along', {
      description: 'Watch without stepping in, then use the drive to the next visit well.',
      estimatedTime: 180,
      rating: 4.8,
      steps: [
        beforeClass(onTheWeb('FLIPPED_CLASS', 'Watch Two Debriefs')),
        inClass(document('Observation Sheet', 1, 'docx')),
      ],
    }),
    classroom(139, 'Feedback People Can Use', {
      description: 'Two online sessions on saying the hard thing kindly and clearly.',
      estimatedTime: 120,
      steps: [
        beforeClass(video('Describe, Then Ask', 5)),
        afterClass(onTheWeb('DISCUSSION', 'How Did It Go?')),
      ],
    }),
    selfPaced(140, 'The Ten-Minute Morning Huddle', {
      description: 'Send the team out knowing what matters today.',
      rating: 4.3,
      steps: [video('A Huddle That Works', 6), document('Agenda Card', 1)],
    }),
  ]);
