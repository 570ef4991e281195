/*
 * Lists the modules of the data skill: four self-paced ones and a partner's spreadsheet course.
 * Each entry holds only what differs from the usual, and underSkill turns it into a module record
 * plus its numbered activities. makeCatalogue calls the function, joins the result with the other
 * skills and sorts by module id, so the order here is free. The ids are tied to other tables:
 * longDescriptions and makeProgress look modules up by the same numbers.
 */
import { partners } from '../partners';
import { skills } from '../skills';
import {
  document,
  flashcards,
  interactive,
  onTheWeb,
  optional,
  serviceQuiz,
  video,
  weblink,
  youTube,
} from './activityBuilders';
import { attributes, partnerCourse, selfPaced, underSkill } from './moduleBuilders';

/**
 * Module 117 has no steps, so its time has to be written out: the sum over its steps would be 0,
 * and the 180 given here replaces it. The others get their time from their steps. The price of 10
 * on module 117 is also copied to moduleCost by underSkill.
 */
export const data = () =>
  underSkill(skills.data, [
    selfPaced(103, 'Protecting Customer Data on the Road, at Home and in the Office', {
      description: 'The everyday habits that keep personal data where it belongs.',
      isOrdered: true,
      hasCertificate: true,
      rating: 4.1,
      metaInformation: { selectedTheme: 1 },
      steps: [
        video('What Counts as Personal Data', 5),
        interactive('A Day with a Lost Tablet', 12, 'slides'),
        optional(weblink('Our Privacy Notice')),
        serviceQuiz('Data Protection Test', 8, 10),
      ],
    }),
    selfPaced(115, 'Spotting Phishing', {
      description: 'Tell a real message from a fake in ten seconds, on a small screen.',
      rating: 4.5,
      steps: [
        youTube('How a Scam Message Is Built', 6),
        flashcards('Real or Fake?', 10),
        serviceQuiz('Your Inbox', 6),
      ],
    }),
    selfPaced(116, 'Getting the Most from the Field App', {
      description: 'Routes, parts, signatures and payments, with or without a signal.',
      steps: [
        video('A Visit from Start to Finish', 7),
        document('Working Offline', 3),
        onTheWeb('APP', 'Practice Account'),
        onTheWeb('VIRTUAL_TOUR', 'Inside the Control Room'),
      ],
    }),
    partnerCourse(117, 'Spreadsheets for Territory Planning', partners.open, {
      description: 'Sort, filter and chart your accounts to see where next month will come from.',
      estimatedTime: 180,
      rating: 4.4,
      modulePrice: 10,
      needsApproval: true,
    }),
    selfPaced(118, 'Reading Your Weekly Numbers', {
      description: 'What first-time fix, conversion and repeat visits say about your week.',
      discoverabilityData: attributes({
        Level: 'Beginner',
        'Made for': 'Field officers and their managers',
        'CPD hours': '0.5',
      }),
      steps: [video('Five Numbers That Matter', 6), document('A Sample Week', 2, 'xlsx')],
    }),
  ]);
