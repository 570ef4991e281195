/*
 * Lists the modules of the safety skill, self-paced and classroom, with translated, optional and
 * ordered steps among them. underSkill makes the records, and makeBatches adds dates for the
 * classroom modules 105 and 110. Other tables refer to these ids: longDescriptions and
 * makeProgress use 101, and quizModules sends learners back to 101 and 105, so a new number has to
 * be changed there too.
 */
import { acmeSite } from '../../edition';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { skills } from '../skills';
import {
  afterClass,
  beforeClass,
  document,
  flashcards,
  inClass,
  interactive,
  optional,
  quiz,
  translated,
  video,
  weblink,
} from './activityBuilders';
import { attributes, classroom, selfPaced, underSkill } from './moduleBuilders';

/**
 * In module 107 each step has three titles but counts once towards activityCount and the time. As
 * each language version takes an activity id, three such steps come to nine, the most a module can
 * have. Module 109 gives its own image address, which replaces the usual cover. In module 110 the
 * quiz is spread into a new object to add isTakenTwice. Module 108 is ordered, yet its first and
 * last steps are optional, so only the ladder exercise between them can hold up what follows.
 */
export const safety = () =>
  underSkill(skills.safety, [
    selfPaced(101, 'Fire Safety Basics', {
      description: 'What to do in the first two minutes of a fire, and which extinguisher to reach for.',
      hasCertificate: true,
      rating: 4.6,
      discoverabilityData: attributes({
        Level: 'Beginner',
        'Valid for': '12 months',
        Owner: 'Health and Safety',
      }),
      steps: [
        document('The First Two Minutes', 1, 'pdf', 'first-two-minutes.pdf'),
        weblink('Safety Week', `${OWN_ADDRESS}/pages/safety-week/`),
        video('Finding the Way Out', 2),
        video('Using an Extinguisher', 3),
        quiz('Check What You Know', 5),
      ],
    }),
    classroom(105, 'First Aid Workshop', {
      description: 'A day of practice with a certified instructor: bleeding, burns, shock and resuscitation.',
      estimatedTime: 360,
      discoverabilityData: { isSelfEnrollmentAllowed: true },
      hasCertificate: true,
      rating: 4.9,
      steps: [
        beforeClass(video('What to Expect on the Day', 3)),
        inClass(document('Pocket Guide to First Aid', 8)),
        afterClass(quiz('First Aid Assessment', 10, 15)),
      ],
    }),
    selfPaced(107, 'Driving Safely Between Visits', {
      description:
        'The road is the riskiest part of your day. Plan for tiredness, weather and the ringing phone.',
      rating: 4.4,
      steps: [
        translated(video('The Walk-Round Check', 4), 'Le tour du véhicule', 'चलने से पहले गाड़ी की जाँच'),
        translated(document('When to Pull Over', 3), 'Quand faire une pause', 'गाड़ी कब रोकें'),
        translated(quiz('What Would You Do?', 6), 'Que feriez-vous ?', 'आप क्या करेंगे?'),
      ],
    }),
    selfPaced(108, 'Working at Height', {
      description: 'Ladders, roofs and outdoor units: how to go up, and when to say no.',
      isOrdered: true,
      hasCertificate: true,
      steps: [
        optional(video('Why Short Falls Hurt Most', 3)),
        translated(interactive('Setting Up a Ladder', 10), 'Installer une échelle', 'सीढ़ी सही तरीके से लगाना'),
        optional(flashcards('Harness Checks', 9)),
      ],
    }),
    selfPaced(109, 'Lifting Without Hurting Your Back', {
      description: 'Get a 30-kilo unit from the van to the third floor, and still feel fine tomorrow.',
      rating: 4.2,
      // From before there was https.
      moduleImageUrl: `${acmeSite}/img/covers/module-109.png`,
      feedbackId: 51,
      metaInformation: { isSurveyEnabled: true },
      steps: [video('Five Steps of a Good Lift', 5), document('Trolleys, Straps and Stairs', 4, 'pptx')],
    }),
    classroom(110, 'Electrical Isolation in Practice', {
      description: 'Switch off, lock off, prove dead. Half a day at the training wall.',
      estimatedTime: 240,
      hasCertificate: true,
      steps: [
        inClass(document('The Isolation Checklist', 2)),
        afterClass({ ...quiz('Isolation Assessment', 8, 10), isTakenTwice: true }),
      ],
    }),
  ]);
