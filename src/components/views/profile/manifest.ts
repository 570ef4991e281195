import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

const certificate = () =>
  (require('./certificates/CertificateView') as typeof import('./certificates/CertificateView'))
    .CertificateView;

/** The user's profile, certificates and calendar. */
export const profile: Feature = {
  routes: {
    MyProfileView: () =>
      (require('./form/MyProfileView') as typeof import('./form/MyProfileView')).MyProfileView,
    CalendarView: () =>
      (require('./calendar/CalendarView') as typeof import('./calendar/CalendarView')).CalendarView,
    CertificateView: certificate,
    MyCertificateView: certificate,
    CreateCertificateView: () =>
      (
        require('./certificates/CreateCertificateView') as typeof import('./certificates/CreateCertificateView')
      ).CreateCertificateView,
  },
  widgets: {
    myCertificates: () =>
      (require('./certificates/MyCertificatesWidget') as typeof import('./certificates/MyCertificatesWidget'))
        .MyCertificatesWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.MY_CERTIFICATES]: () =>
      (require('./certificates/AllCertificatesView') as typeof import('./certificates/AllCertificatesView'))
        .AllCertificatesView,
  },
};
