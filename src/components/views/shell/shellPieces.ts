import type { ModalRef } from '@/components/dialogs/ModalBox';
import type { Navigator } from '@/core/navigateTo';

export interface ReporteesEventData {
  title?: string;
  /** When the reportees were placed under the manager. */
  mappedOn?: string;
}

export interface CaptionLine {
  displayName?: string;
  isInstructor?: boolean;
  content?: string;
}

// All but the language picker are drawn beside the navigators, where their hooks find nothing.
declare module '@/navigation/slots' {
  interface DeclaredPieces {
    EnrolledReporteesModal: {
      ref: ModalRef;
      eventData: ReporteesEventData | undefined;
      backButtonClose?: boolean;
      /** Asks the host to close it. */
      onClose: () => void;
    };
    PreferredLanguagePicker: {
      ref: ModalRef;
      navigation: Navigator;
      isInitialLanguagePicker?: boolean;
      /** Asks the host to close it. */
      onClose: () => void;
    };
    LiveSessionWebView: {
      pondrelToken: string;
      isFromILT: boolean;
      /** Out of sight the session goes on, but leaves the back button and the orientation to the app. */
      isShown: boolean;
      userUdfFields?: unknown;
      navigation: Navigator;
    };
    LiveSessionFloatingControls: {
      isCaptionsOn: boolean;
      shouldDisplayCaptionsIcon: boolean;
      showMicIcon: boolean;
      isMicMuted: boolean;
      shouldPondrelAnimate: boolean;
      captionsIconOnPress: () => void;
      pondrelIconOnPress: () => void;
      micOnPress: () => void;
    };
    /** Places itself on the screen. */
    LiveCaptionOverlay: { translatedMessages: CaptionLine[] };
  }
}
