import { playerParams } from '../activities/playerParams';
import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Records } from '../../sandbox/records/makeRecords';
import type { Step, Stop } from '../stops/Stop';

const watching = (activityId: number, more: object = {}): Pick<Stop, 'route' | 'params' | 'slowsVideos'> => ({
  slowsVideos: true,
  route: 'RevampActivityView',
  params: (records: Records) => ({ ...playerParams(records, activityId), ...more }),
});

const EXTINGUISHER = 1014;
const IN_TWO_LANGUAGES = {
  hasUserAccessedAnyVariantOfActivity: true,
  activityVariantsInfo: [
    { activityId: 1194, contentLanguage: 'en' },
    { activityId: 1195, contentLanguage: 'fr' },
  ],
};
const askAtOnce = ({ orders }: Sandbox) => orders.moveVideoQuestion(10141, 0);
const answering = (option: string): Step[] => [{ press: option }, { press: 'Submit' }];

function watchedInParts({ orders }: Sandbox) {
  orders.addVisit(EXTINGUISHER, '[{"start":14000,"end":17000},{"start":0,"end":7000}]');
  orders.answerVideoQuestions([10141]);
  orders.moveVideoQuestion(10142, 19_000);
}

/** The controls go after two seconds of playing. */
const withControls: Step[] = [{ wait: 3000 }, { press: 'Show controls' }];

export const stops: Stop[] = [
  {
    name: 'a video watched in parts',
    ...watching(EXTINGUISHER),
    arrange: watchedInParts,
    steps: [...withControls, { press: 'Pause' }],
    shows: ['seekBar', 'answeredMarker', 'questionMarker'],
  },
  {
    name: 'an upright video with the watermark',
    ...watching(1343),
    arrange: ({ orders }) => orders.changeEntitlements({ showWaterMarkOnVideo: true }),
    steps: [...withControls, { press: 'Pause' }],
    shows: ['waterMark'],
  },
  {
    name: 'a sound recording',
    ...watching(1021),
    steps: [...withControls, { press: 'Pause' }],
    shows: ['audioBackground'],
  },
  {
    name: 'full screen',
    ...watching(EXTINGUISHER),
    arrange: watchedInParts,
    steps: [...withControls, { press: 'Full screen' }, { press: 'Pause' }],
    shows: ['seekBar'],
  },
  {
    name: 'a question',
    ...watching(EXTINGUISHER),
    arrange: askAtOnce,
    steps: [{ press: 'Pull the pin' }],
    shows: ['What do you do first?'],
  },
  {
    name: 'a wrong answer',
    ...watching(EXTINGUISHER),
    arrange: askAtOnce,
    steps: answering('Squeeze the handle'),
    shows: ['Oops!', 'Re-watch clip', 'Retake the question'],
  },
  { name: 'a right answer', ...watching(EXTINGUISHER), arrange: askAtOnce, steps: answering('Pull the pin') },
  {
    name: 'the options of a stream',
    ...watching(EXTINGUISHER),
    // The question holds the header in view.
    arrange(sandbox) {
      sandbox.orders.changeVideo(EXTINGUISHER, { clip: 'stream' });
      askAtOnce(sandbox);
    },
    steps: [{ wait: 3000 }, { press: 'More Options' }],
    shows: ['Playback speed', 'Normal', 'Download', 'Info'],
  },
  {
    name: 'eight speeds',
    ...watching(1021),
    arrange: ({ orders }) => orders.allowFasterSpeeds(),
    steps: [...withControls, { press: 'More Options' }, { press: 'Playback speed' }],
    shows: ['0.25x', '2x'],
  },
  {
    name: 'what skipping may cost',
    ...watching(EXTINGUISHER),
    arrange: ({ orders }) => orders.changeVideo(EXTINGUISHER, { questions: [] }),
    steps: [...withControls, { press: 'More Options' }, { press: 'Info' }],
    shows: ['Okay'],
  },
  { name: 'the hint at the language button', ...watching(1194, IN_TWO_LANGUAGES) },
];
