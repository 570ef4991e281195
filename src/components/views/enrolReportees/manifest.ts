import type { Feature } from '@/navigation/slots';

/** A manager enrols their people in a module. */
export const enrolReportees: Feature = {
  routes: {
    EnrollReporteesToModule: () =>
      (require('./EnrollReporteesToModuleView') as typeof import('./EnrollReporteesToModuleView'))
        .EnrollReporteesToModuleView,
  },
};
