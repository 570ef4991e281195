import { watchMessages } from '@test/messages';
import { fakeNavigator } from '@test/navigator';

import { EventBus } from '@/core/state/EventBus';

import { LearnerModule, type LearnerModuleJson } from './LearnerModule';
import type { Refusal } from './showRefusal';

const Codes = LearnerModule.accessabilityErrorCodes;

/** By module id, the ids that it needs. */
function listOf(needs: [id: number, needs: number[], json?: LearnerModuleJson][]) {
  const modules = needs.map(
    ([moduleId, ids, json]) =>
      new LearnerModule({
        moduleId,
        preRequisiteModules: ids.map((id) => ({ moduleId: id, name: '' })),
        ...json,
      }),
  );
  for (const module of modules) module.setAllLearnerModules(modules);
  return modules;
}

test('prerequisites are placed first, and a circle of them loses no module', () => {
  const order = (...needs: Parameters<typeof listOf>[0]) =>
    LearnerModule.reorderModules(listOf(needs)).map((module) => module.moduleId);
  expect(order([3, [2]], [2, [1]], [1, []], [4, []])).toEqual([1, 2, 3, 4]);
  expect(order([1, [2]], [2, [1]], [3, [3]])).toEqual([2, 1, 3]);
});

test('a module begins when its prerequisites in the list are completed', () => {
  const modules = listOf([
    [1, [99], { completionPercentage: 100 }],
    [2, [1], { completionPercentage: 99 }],
    [3, [1, 2]],
  ]);
  expect(modules.map((module) => module.canBegin())).toEqual([true, true, false]);
  expect(() => new LearnerModule().canBegin()).toThrow('without info about allLearnerModules');
});

test('a published live module is completed unless it is running', () => {
  const module = new LearnerModule({ moduleType: 2, state: 2 });
  expect(module.isModuleCompleted()).toBe(true);
  module.setLiveNow(true);
  expect(module.isModuleCompleted()).toBe(false);
});

test('a record that knows its list can be stored, and comes back with its nested values', () => {
  const [module] = listOf([
    [1, [], { providerMeta: '{"isGoOneModule":true}', completedOn: '2024-03-05T10:00:00Z' }],
  ]);
  const stored = new LearnerModule(JSON.parse(JSON.stringify(module)));
  expect([stored.isGoOneModule(), stored.completedOn?.year()]).toEqual([true, 2024]);
  expect(new LearnerModule({ providerMeta: '{' }).isGoOneModule()).toBe(false);
});

test("storing again and again neither loses the server's other members nor grows", () => {
  const restore = (module: LearnerModule) => new LearnerModule(JSON.parse(JSON.stringify(module)));
  const classRoomBatches = [{ batchId: 4, batchName: 'May' }];
  const once = restore(new LearnerModule({ moduleId: 9, classRoomBatches }));
  expect(new LearnerModule(once).moduleData).toMatchObject({ classRoomBatches });
  expect(JSON.stringify(restore(once))).toBe(JSON.stringify(once));
});

describe('when the server refuses a module', () => {
  function refuse(data: Refusal['data']) {
    const { navigation, opened } = fakeNavigator();
    const { alerts } = watchMessages();
    const onPreRequisitePositive = jest.fn();
    LearnerModule.handleErrorCode({ data, navigation, onPreRequisitePositive });
    return { opened, alerts, onPreRequisitePositive };
  }

  test('to somebody not enrolled, its details take the place of the screen, and the lists load anew', () => {
    const renew = jest.fn();
    const unbind = EventBus.bind('refreshTodo', renew);
    expect(refuse({ errorCode: Codes.NOT_ENROLLED, moduleData: { moduleId: 9 } }).opened).toMatchObject([
      { type: 'GO_BACK' },
      { name: 'ModuleDetailsView', params: { key: 9, moduleData: expect.any(LearnerModule) } },
    ]);
    expect(renew).toHaveBeenCalledTimes(1);
    unbind();
  });

  test('for its prerequisites, the first of them is offered', () => {
    const prerequisiteModules = [5, 6].map((moduleId) => ({ moduleId, name: '', moduleType: 1 }));
    const { alerts, onPreRequisitePositive } = refuse({
      errorCode: Codes.PRE_REQUISITES_PENDING,
      prerequisiteModules,
    });
    alerts[0]?.onPositive?.();
    expect(onPreRequisitePositive).toHaveBeenCalledWith(5, 1, true);
  });

  test('as overdue, the learner is told when it was due and led back', () => {
    const { alerts, opened } = refuse({ errorCode: Codes.OVER_DUE_ERROR, dueDate: '2024-03-05T14:30:00' });
    expect(alerts[0]?.message).toContain('was due on 5th March, 24 at 2:30 PM');
    alerts[0]?.onNeutral?.();
    expect(opened).toEqual([{ type: 'GO_BACK' }]);
  });

  test('to somebody on the waiting list, the screen stays as it is', () => {
    expect(refuse({ errorCode: Codes.WAIT_LISTED_ENROLLMENT })).toMatchObject({ alerts: [], opened: [] });
  });
});
