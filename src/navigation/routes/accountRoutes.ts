import { AppConfig } from '@/core/AppConfig';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { leave } from '@/navigation/headers/backRules';
import type { HeaderInput } from '@/navigation/headers/Header';
import {
  calendarSwitch,
  certificateButton,
  closeButton,
  profileButton,
} from '@/navigation/headers/headerButtons';
import { byTitle, LARGE, standard } from '@/navigation/headers/standard';
import { AppImages } from '@/theme/AppImages';

import type { MainRoutes } from './MainRoute';

function closeNotifications(screen: HeaderInput<unknown>) {
  void LocalStorage.deleteItem(LocalStorage.keys.keyNotificationScrollPosition);
  leave(screen);
}

/** The user's own pages. */
export const accountRoutes = {
  NotificationView: {
    header: standard({
      text: (t) => t.notification.title,
      ...LARGE,
      back: null,
      buttons: (screen) => closeButton(() => closeNotifications(screen), 20, AppImages.downArrowSVG),
    }),
    transition: 'modal',
  },
  CalendarView: { header: standard({ text: (t) => t.calendar.title, buttons: calendarSwitch }) },
  MyWalletView: { header: standard({ text: (t) => t.drawer.walletTitle }) },

  MyProfileView: {
    header: standard({
      text: (t) => t.drawer.profileTitle,
      hidesBack: ({ isInitialPasswordReDirect }) => isInitialPasswordReDirect,
      buttons: profileButton,
    }),
    staysAsLeft: true,
  },
  MyProfileInfoWebView: {
    header: standard({ text: (t) => t.PIIDataProtection.PIIData, back: ({ params }) => params.onGoBack?.() }),
    staysAsLeft: true,
  },

  CertificateView: { header: standard({ title: byTitle }) },
  MyCertificateView: { header: standard({ title: byTitle }) },
  CreateCertificateView: {
    header: standard({ text: (t) => t.module.createCertificate, buttons: certificateButton }),
    staysAsLeft: true,
  },

  AwtView: {
    header: standard({ text: (t) => t.helmetAdherence.title, back: ({ params }) => params.onClose?.() }),
    staysAsLeft: true,
    condition: () => AppConfig.isHelmetAdherenceEnabled(),
  },
  LearningQuotientView: {
    header: standard({ text: (t) => t.learningQuotient.learningQuotientTitle }),
    condition: () => AppConfig.isGatohax(),
  },
} satisfies Partial<MainRoutes>;
