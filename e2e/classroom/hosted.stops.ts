import type { Records } from '../../sandbox/records/makeRecords';
import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const moduleNumbered = (id: number) => (records: Records) => ({
  selectedModule: recordOf('LearnerModule', moduleFor(records, id)),
});

export const stops: Stop[] = [
  { name: "a partner's course", route: 'MOOCModuleView', params: moduleNumbered(113) },
  {
    name: 'only for desktops',
    arrange: ({ orders }) => orders.addClassrooms(),
    route: 'MOOCModuleView',
    params: { selectedModule: { moduleId: 173, moocPartnerId: 11, moduleName: 'Ergonomics for Drivers' } },
    shows: ['Mobile incompatible'],
  },
  {
    name: 'a live class in the browser',
    arrange: ({ orders }) => orders.changeEntitlements({ nativeLiveView: false }),
    route: 'LiveModuleView',
    params: moduleNumbered(132),
    shows: ['Click here to open in browser.'],
  },
  {
    name: 'a live class without an address',
    arrange({ orders }) {
      orders.changeEntitlements({ nativeLiveView: false });
      orders.answerWith('getJoinUrlByModuleId', { liveClassUrl: '' });
    },
    route: 'LiveModuleView',
    params: moduleNumbered(132),
    shows: ['Try Again'],
  },
];
