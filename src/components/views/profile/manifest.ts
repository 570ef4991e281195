import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { CalendarView } from './calendar/CalendarView';
import { AllCertificatesView } from './certificates/AllCertificatesView';
import { CertificateView } from './certificates/CertificateView';
import { CreateCertificateView } from './certificates/CreateCertificateView';
import { MyCertificatesWidget } from './certificates/MyCertificatesWidget';
import { MyProfileView } from './form/MyProfileView';

const certificate = () => CertificateView;

/** The user's profile, certificates and calendar. */
export const profile: Feature = {
  routes: {
    MyProfileView: () => MyProfileView,
    CalendarView: () => CalendarView,
    CertificateView: certificate,
    MyCertificateView: certificate,
    CreateCertificateView: () => CreateCertificateView,
  },
  widgets: {
    myCertificates: () => MyCertificatesWidget,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.MY_CERTIFICATES]: () => AllCertificatesView,
  },
};
