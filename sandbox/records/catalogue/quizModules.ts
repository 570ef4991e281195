/*
 * Gathers quizzes that differ in their settings into three self-paced modules under the safety
 * skill. A quiz is built by quiz or serviceQuiz and, where it needs more than the usual, wrapped
 * in withSettings with the fields that differ. makeCatalogue doesn't include these modules, so a
 * caller has to add them itself. Modules 161 and 163 have nine quizzes each, which uses up the
 * nine activity ids a module has: 1611 to 1619 and 1631 to 1639. Another quiz belongs in 162,
 * which has six, or in a new module.
 */
import { markingScheme, withSettings } from '../../quizzes/quizSettingsOf';
import { coverUrl } from '../addresses';
import { skills } from '../skills';
import { quiz, serviceQuiz } from './activityBuilders';
import { selfPaced, underSkill } from './moduleBuilders';

/**
 * A common starting point for settings in module 163. Spread it first, because later fields win:
 * 'Your Final Answer' takes both values from here and then sets revealQuestionType to 1. The
 * covers work in a similar way: each module here names its own moduleImageUrl, which replaces the
 * one underSkill would derive from the id, so 162 shows the cover of 105 and 163 that of 135.
 */
const noReveal = { revealQuestionType: 0, revealAnswersForAll: false };

/** Every kind of quiz. They come only by order, so that they shift no list. */
export const quizModules = () =>
  underSkill(skills.safety, [
    selfPaced(161, 'Safety Week Challenge', {
      description: 'Nine short quizzes on fire, vans and water pressure. Take them in any order.',
      moduleImageUrl: coverUrl('skill', skills.safety.skillId),
      steps: [
        quiz('Reading the Gauge', 3),
        quiz('One-Minute Fire Drill', 3, 1),
        withSettings(quiz('Van Check, Step by Step', 3), { shouldRevealExplanationByQuestion: true }),
        withSettings(quiz('No Turning Back', 3), { allowOnlyForwardNavigation: true }),
        quiz('Loading the Van', 3),
        withSettings(quiz('Every Question Counts', 3), { allowPartialSubmission: false }),
        withSettings(quiz('Fire Warden Test', 3, undefined, 3), {
          isPassNeeded: true,
          remedialModuleIds: [101],
        }),
        withSettings(quiz('Fire Safety Sign-Off', 3, undefined, 0), { remedialModuleIds: [101, 105] }),
        withSettings(quiz('Fire Warden Examination', 3), { isProctoredQuiz: true }),
      ],
    }),
    selfPaced(162, 'Practice Makes Safe', {
      description: 'Keep what you have learned fresh, and tell us how the training went.',
      moduleImageUrl: coverUrl('module', 105),
      steps: [
        withSettings(quiz('How Was Your Training?', 3, undefined, 0), {
          passCriteria: '',
          markingScheme: markingScheme([0, 0, 0]),
        }),
        quiz('Cartridge Life Marathon', 200),
        withSettings(quiz('Quick Fire Check', 3), {
          isRevealCorrectnessOfOption: true,
          isRevealed: false,
          shouldRevelExplanation: false,
        }),
        withSettings(quiz('Beat Your Best', 10, undefined, -1), {
          isReattemptToBeatScore: true,
          markingScheme: markingScheme([2, 4, 6], 1),
        }),
        withSettings(quiz('Confidential Fire Check', 3), { canHideResults: true, isRevealed: false }),
        withSettings(quiz('Yearly Van Handover', 4), {
          allowPartialSubmission: false,
          shouldJumbleQuestion: true,
        }),
      ],
    }),
    selfPaced(163, 'Field Readiness Check', {
      description: 'Show that you are ready for the season: on the road, at the door and under the sink.',
      moduleImageUrl: coverUrl('module', 135),
      steps: [
        serviceQuiz('Two-Minute Fire Drill', 3, 2),
        withSettings(serviceQuiz('Heat Pump Myths', 3), { revealQuestionType: 1 }),
        withSettings(serviceQuiz('Right or Wrong?', 3), {
          ...noReveal,
          revealAnswersForCorrect: true,
          penalty: 1,
        }),
        withSettings(serviceQuiz('Your Final Answer', 3), { ...noReveal, revealQuestionType: 1 }),
        withSettings(serviceQuiz('Road Sense', 3), { languages: ['fr', 'en', 'de'] }),
        withSettings(serviceQuiz('Confidential Van Check', 4, undefined, 0), {
          doNotPublishResults: true,
          allQuestionsMandatory: true,
        }),
        withSettings(serviceQuiz("First Aider's Licence", 10), {
          ...noReveal,
          markCompletionOnPassing: true,
          customInstructions: '<p>Work on your own. You need <b>60%</b> to keep your licence.</p>',
        }),
        serviceQuiz('A Hundred Gauges', 100),
        withSettings(serviceQuiz('Gauge Practice', 3), {
          revealQuestionType: 1,
          revealAnswersForCorrect: true,
          passCriteria: '',
        }),
      ],
    }),
  ]);
