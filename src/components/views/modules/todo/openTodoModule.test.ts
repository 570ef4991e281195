import { signIn } from '@test/signIn';

import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';

import { openTodoModule } from './openTodoModule';

const { SELFPACED, LIVE, MOOC, CLASSROOM, OJT } = ModuleTypes;
const DESKTOP_ONLY = { metaInformation: '{"mobileCompatability":false}' };

function routeOpenedBy(record: LearnerModuleJson, known?: object) {
  signIn();
  const dispatch = jest.fn();
  const navigation = { dispatch, getState: () => undefined, getParent: () => undefined };
  openTodoModule(Object.assign(new LearnerModule({ moduleId: 5, ...record }), known), navigation);
  return dispatch.mock.lastCall?.[0].payload.name;
}

test.each([
  [{ moduleType: SELFPACED }, 'ActivitiesView'],
  [{ moduleType: SELFPACED, ...DESKTOP_ONLY }, undefined],
  [{ moduleType: LIVE }, 'ModuleDetailsView'],
  [{ moduleType: MOOC }, 'MOOCModuleView'],
  [{ moduleType: CLASSROOM }, 'ModuleDetailsView'],
  [{ moduleType: OJT }, undefined],
])('%j opens %s', (record, route) => {
  expect(routeOpenedBy(record)).toBe(route);
});

test('a hosted course plays in the app, whatever it says about phones', () => {
  const hosted = { hostedModuleInfo: { partnerId: 100 } };
  expect(routeOpenedBy({ moduleType: MOOC, ...DESKTOP_ONLY }, hosted)).toBe('ActivitiesView');
});
