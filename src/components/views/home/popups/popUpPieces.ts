import type { ModalRef } from '@/components/dialogs/ModalBox';
import type { Navigator } from '@/core/navigateTo';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';

export interface CompletedJourney {
  journeyName: string;
  points: number;
}

declare module '@/navigation/slots' {
  interface DeclaredPieces {
    /** In the pop-up it gets the room between title and button, and scrolls by itself. */
    PendingStandaloneSurveyList: {
      standaloneSurveys: PendingEvaluation[];
      navigation: Navigator;
      isFromModal?: boolean;
      /** Before the survey's page opens. */
      onPressTakeSurvey: () => void;
    };
    JourneyCompletionPointsModal: {
      ref: ModalRef;
      journey: CompletedJourney;
      /** Asks the host to close it. */
      onClose: () => void;
    };
  }
}
