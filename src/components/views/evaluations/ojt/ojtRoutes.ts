import type { OjtVerificationCodeType } from './ojtCodes';
import type { OjtCount, OjtListEntry, OjtRole } from './OjtListEntry';

/** The tab to open: home's card brings the counts, a journey the training whose card opens at once. */
interface OjtItem {
  isOJT: true;
  ojtType: OjtRole;
  count?: number;
  countData?: OjtCount;
  ojtId?: number | string;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    OJT_TAB_VIEW: { ojtItem?: OjtItem; isFromNotification?: boolean } | undefined;
    OJT_HISTORY: { isHistory?: boolean; ojtType?: OjtRole } | undefined;
    OJT_OTP_VIEW: {
      ojt: OjtListEntry;
      verificationCodeType: OjtVerificationCodeType;
      /** The code that ends the session is typed over its checklist, which goes with the session. */
      closeChecklist?: () => void;
    };
    OJT_VERIFICATION_SUCCESS_VIEW: { onAnimationComplete: () => void };
    OJT_WEB_VIEW: {
      ojt: OjtListEntry;
      postMessageType: 'OJT_CHECK_LIST' | 'OJT_CHECK_LIST_HISTORY';
      /** The last response is looked at; nothing is answered. */
      fromHistory?: boolean;
    };
    OJT_MENTOR_COMPLETED_VIEW: { ojt: OjtListEntry };
  }
}
