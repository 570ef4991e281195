/*
 * Lists the modules of the products skill: three self-paced ones and two live briefings, one to
 * come and one past. The self-paced entries get their time from their steps, while the live ones
 * carry a day and hour relative to today, from which live works out state and dates.
 */
import { Providers } from '../partners';
import { skills } from '../skills';
import {
  document,
  flashcards,
  interactive,
  quiz,
  serviceQuiz,
  translated,
  video,
  youTube,
} from './activityBuilders';
import { attributes, live, selfPaced, underSkill } from './moduleBuilders';

/**
 * In module 129 the spread puts 6 * 60 in place of the duration set by flashcards, which
 * underSkill counts as 6 minutes. Module 132 falls on tomorrow at 9 and names its provider; 133
 * was sixteen days ago at 14 and takes the default. The blank Region of module 130 is kept, as
 * attributes filters nothing out.
 */
export const products = () =>
  underSkill(skills.products, [
    selfPaced(129, 'The Water Purifier Range', {
      description: 'Match the right purifier to the water, the household and the budget.',
      hasCertificate: true,
      rating: 4.6,
      metaInformation: { surveyId: 'The-Water-Purifier-Range', isSurveyEnabled: true },
      steps: [
        translated(video('Inside a Purifier', 6), "Au cœur d'un purificateur", 'प्यूरीफ़ायर के अंदर'),
        { ...flashcards('Models at a Glance', 150), estimatedDuration: 6 * 60 },
        quiz('Which Model Fits?', 8),
      ],
    }),
    selfPaced(130, 'Heat Pumps, Simply Explained', {
      description: 'How they work and what they save, in words for the kitchen table.',
      discoverabilityData: attributes({ Level: 'Beginner', 'Product line': 'Heat pumps', Region: ' ' }),
      rating: 4.7,
      steps: [
        youTube('A Fridge in Reverse', 8),
        interactive('Work Out the Savings', 10, 'xapi'),
        serviceQuiz('Myth or Fact?', 8),
      ],
    }),
    selfPaced(131, 'Service Plans and Warranties', {
      description: "What is covered, what isn't, and when to offer a renewal.",
      steps: [document('The Three Plans Compared', 4, 'pptx'), quiz('Covered or Not?', 6)],
    }),
    live(132, 'Launch Briefing: The Clear 500', {
      description: 'See the new purifier taken apart, a month before your customers do.',
      at: [1, 9],
      estimatedTime: 45,
      provider: Providers.CLASSIC_LIVE,
    }),
    live(133, 'Getting Ready for the Rainy Season', {
      description: 'Muddy water, power cuts and full diaries: what to stock and what to tell customers.',
      at: [-16, 14],
      estimatedTime: 30,
    }),
  ]);
