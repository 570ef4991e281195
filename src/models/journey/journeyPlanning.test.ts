import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { moment } from '@/core/base/dates';

import { Journey } from './Journey';
import * as planning from './journeyPlanning';

test('a module is added at the end and taken away again, unless the learner has it', () => {
  const journey = new Journey({ moduleCollection: [{ id: 1, isAssigned: true }] });
  const ids = [2, 3, 2, 1].map((id) => {
    planning.updateJourneyElements(journey, { id });
    return journey.journeyElements.map(({ moduleId }) => moduleId).join();
  });
  expect(ids).toEqual(['1,2', '1,2,3', '1,3', '1,3']);
});

test('a journey of two months takes modules of those two', () => {
  const journey = new Journey({ anticipatedStartDate: '2026-03-20', journeyMonth: 2 });
  const months = ['2026-02-01', '2026-03-01', '2026-04-01', '2026-05-01'].map((month) =>
    planning.isModuleTargetMonthInsideJourney(journey, moment(month)),
  );
  expect(months).toEqual([false, true, true, false]);
});

test('a module is found under the month that it is planned for', () => {
  const journey = new Journey({ moduleCollection: [{ id: 1, order: 2 }] });
  const [module] = journey.journeyElements;
  const found = () => planning.getElementsForMonth(journey, moment('2026-03-31')).length;
  planning.setTargetMonth(module!, moment('2026-03-15'));
  expect(found()).toBe(1);
  planning.removeMonthInfo(module!);
  planning.setModuleOrder(module!, 4);
  expect([found(), module!.order, module!.metaData]).toEqual([0, 4, { batchId: 0, order: 4 }]);
});

test('a fetched journey has its elements in order, without those taken out', async () => {
  signIn();
  const record = {
    journeyId: 7,
    moduleCollection: [3, 0, 1].map((orderNo) => ({ id: orderNo + 10, orderNo })),
  };
  stubServer({
    'getJourney/7/0': () => record,
    getJourneysDetailForLearner: () => [{ journeyId: 8 }, record],
  });
  for (const fetch of [planning.fetchJourneyOperation, planning.fetchJourneysDetailForLearner]) {
    const { journeyObject } = await fetch({ journeyId: 7 });
    expect(journeyObject.journeyElements.map(({ moduleId }) => moduleId)).toEqual([11, 13]);
  }
});
