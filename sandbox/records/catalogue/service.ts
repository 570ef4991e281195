/*
 * Builds the catalogue's modules on service, all passed to underSkill in one list: self-paced ones
 * with steps, live sessions with a time in "at", and one partner course.
 */
import { partners, Providers } from '../partners';
import { skills } from '../skills';
import { assignment, document, flashcards, interactive, quiz, video } from './activityBuilders';
import { live, partnerCourse, selfPaced, underSkill } from './moduleBuilders';

/**
 * The numbers are used elsewhere as plain values: the sample coaching 81 maps module 111, course
 * collection 3 lists 111 and 113, and the content collections name all six. Keep them in step. The
 * isDueLockNeeded of 112 is the flag that isLocked in the enrolments looks for: with it, a learner
 * who is past the due date and hasn't completed the module finds it no longer accessible.
 */
export const service = () =>
  underSkill(skills.service, [
    selfPaced(102, 'Handling Difficult Conversations', {
      description: 'Stay calm, listen well and agree on a next step when a customer is upset.',
      rating: 4.7,
      steps: [
        video('What an Angry Customer Wants', 6),
        interactive('The Third Visit for One Leak', 15, 'records'),
        flashcards('Words That Calm', 12),
        assignment('Tell Us About a Hard Visit', 15),
      ],
    }),
    live(104, 'Product Update: Questions & Answers', {
      description: "An hour with the product team on this quarter's changes.",
      at: [2, 15],
      surveyId: 'Product-Update',
    }),
    selfPaced(111, 'The First Five Minutes at the Door', {
      description: 'Arrive, greet and explain the visit so that a stranger is happy to let you in.',
      rating: 4.8,
      steps: [
        video('Two Arrivals Compared', 2),
        quiz('Spot the Difference', 5),
        assignment('Your Opening Words', 3),
      ],
    }),
    selfPaced(112, 'Visit Notes That Help the Next Person', {
      description: 'Three sentences and one photo can save a colleague an hour.',
      metaInformation: { isDueLockNeeded: true },
      steps: [document('Good Notes, Bad Notes', 4, 'docx'), assignment('Rewrite This Note', 10)],
    }),
    partnerCourse(113, 'Turning Complaints into Loyalty', partners.open, {
      description: 'Why a problem well solved keeps a customer longer than no problem at all.',
      estimatedTime: 95,
      rating: 4.3,
    }),
    live(114, 'Service Stories: Best of the Quarter', {
      description: 'Four colleagues tell how they rescued a visit that was going wrong.',
      at: [-9, 11],
      estimatedTime: 45,
      provider: Providers.CLASSIC_LIVE,
      isRecorded: true,
    }),
  ]);
