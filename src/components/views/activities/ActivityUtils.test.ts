import { signIn } from '@test/signIn';

import { SCROLL_DIRECTION } from '@/components/carousel/CarouselConstants';
import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';

import { ActivityUtils } from './ActivityUtils';

test.each([
  [100, 'UN_DETERMINED'],
  [101, 'DOWN'],
  [59, 'UP'],
] as const)('a swipe from 80 to %i is %s', (offset, direction) => {
  expect(ActivityUtils.findDirectionOfSwipe(offset, 80)).toBe(SCROLL_DIRECTION[direction]);
});

test('an activity is offered in the languages that both the organisation and the app know', () => {
  const clientDefaults = { contentLanguages: ['en', 'fr', 'xx'] };
  signIn({ settings: { [ApplicationSettingIds.SYSTEM_CONFIGURATION]: { clientDefaults } } });
  const versions = ['fr', 'hi', 'xx', 'en'].map((contentLanguage) => ({ contentLanguage }));
  expect(ActivityUtils.getActivityAvailableLanguages(versions).map(({ id }) => id)).toEqual(['fr', 'en']);
  expect(ActivityUtils.getActivityAvailableLanguages(null)).toEqual([]);
});

test('unanswered questions are numbered from 1', () => {
  const questions = [true, false, true, false].map((answered) => ({ isAnswered: () => answered }));
  expect(ActivityUtils.getUnansweredQuestions(questions)).toEqual([2, 4]);
});

test.each([
  [true, true, []],
  [true, false, ['hideCamera', 'hideVideo', 'hideAudio']],
  [false, true, ['hideCamera', 'hideGallery', 'hideOthers']],
  [false, false, []],
])('attachments %s and webcam %s set %j', (attachments, webcam, hidden) => {
  const options = Object.entries(ActivityUtils.getAssignmentFilePickerOptions(attachments, webcam));
  expect(options.filter(([, isHidden]) => isHidden).map(([name]) => name)).toEqual(hidden);
});
