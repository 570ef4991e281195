import type { Feature } from '@/navigation/slots';

/** Classrooms with their batches, live modules, and the courses of partners. */
export const classroom: Feature = {
  routes: {
    ChangeBatchView: () =>
      (require('./batches/ChangeBatchView') as typeof import('./batches/ChangeBatchView')).ChangeBatchView,
    ClassroomModuleView: () =>
      (require('./screen/ClassroomModuleView') as typeof import('./screen/ClassroomModuleView'))
        .ClassroomModuleView,
    LiveModuleView: () =>
      (require('./hosted/LiveModuleView') as typeof import('./hosted/LiveModuleView')).LiveModuleView,
    MOOCModuleView: () =>
      (require('./hosted/MOOCModuleView') as typeof import('./hosted/MOOCModuleView')).MOOCModuleView,
  },
  pieces: {
    ModuleBatchesTabView: () =>
      (require('./batches/ModuleBatchesTabView') as typeof import('./batches/ModuleBatchesTabView'))
        .ModuleBatchesTabView,
    QrCodeAttendanceMarker: () =>
      (require('./attendance/QrCodeAttendanceMarker') as typeof import('./attendance/QrCodeAttendanceMarker'))
        .QrCodeAttendanceMarker,
  },
};
