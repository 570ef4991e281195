import { openLink } from '@test/platform/links/openLink';
import { storedTexts } from '@test/platform/storage/keyValueStore';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { currentNotice, dismissNotice } from '@/components/notice/showNotice';

import { canShowAppSwitchModal } from './canShowAppSwitchModal';
import { initAppSwitchDynamicUrl } from './initAppSwitchDynamicUrl';
import { switchDateText } from './switchDate';

const planFor = (whiteLabelAppSwitchDate: string) => signIn({ appEntitlements: { whiteLabelAppSwitchDate } });

beforeEach(() => storedTexts.clear());
afterEach(dismissNotice);

test.each([
  ['once in each step', [16, 15, 12, 10, 8, 7, 6, 5, 4, 3, 2, 1, 1], [15, 10, 7, 5, 3, 2, 1]],
  ['always from the day on', [0, 0, -3], [0, 0, -3]],
  ['not for a date that was put off, until its next step', [5, 14, 9], [5, 9]],
])('the switch is announced %s', async (_, starts, announced) => {
  const shown = [];
  for (const days of starts) {
    planFor(new Date(Date.now() + days * 86_400_000).toISOString());
    if (await canShowAppSwitchModal()) shown.push(days);
  }
  expect(shown).toEqual(announced);
});

test.each([
  ['2020-03-12', '12th March 2020'],
  ['03/22/2020', '22nd March 2020'],
  ['Mar 1, 2020', '1st March 2020'],
  ['soon', ''],
  ['', ''],
])('the date "%s" reads "%s"', async (date, text) => {
  planFor(date);
  expect([switchDateText(), await canShowAppSwitchModal()]).toEqual([text, text !== '']);
});

test.each([
  ['a refusal', status(400)],
  ['an answer without a link', {}],
])('%s of the link service is told', async (_, answer) => {
  stubServer({ shortLinks: () => answer });
  await initAppSwitchDynamicUrl();
  expect(currentNotice()?.text).toMatch(/Cannot open the new app/);
  expect(openLink).not.toHaveBeenCalled();
});
