import type { Feature } from '@/navigation/slots';

import { EnrollReporteesToModuleView } from './EnrollReporteesToModuleView';

/** A manager enrols their people in a module. */
export const enrolReportees: Feature = {
  routes: {
    EnrollReporteesToModule: () => EnrollReporteesToModuleView,
  },
};
