import type { Feature } from '@/navigation/slots';

import { QrCodeAttendanceMarker } from './attendance/QrCodeAttendanceMarker';
import { ChangeBatchView } from './batches/ChangeBatchView';
import { ModuleBatchesTabView } from './batches/ModuleBatchesTabView';
import { LiveModuleView } from './hosted/LiveModuleView';
import { MOOCModuleView } from './hosted/MOOCModuleView';
import { ClassroomModuleView } from './screen/ClassroomModuleView';

/** Classrooms with their batches, live modules, and the courses of partners. */
export const classroom: Feature = {
  routes: {
    ChangeBatchView: () => ChangeBatchView,
    ClassroomModuleView: () => ClassroomModuleView,
    LiveModuleView: () => LiveModuleView,
    MOOCModuleView: () => MOOCModuleView,
  },
  pieces: {
    ModuleBatchesTabView: () => ModuleBatchesTabView,
    QrCodeAttendanceMarker: () => QrCodeAttendanceMarker,
  },
};
