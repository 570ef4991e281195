import { AppAlert } from '@/components/dialogs/AppAlert';
import { liesUnder } from '@/components/views/pages/custom/liesUnder';
import { AppConfig } from '@/core/AppConfig';
import type { PaymentOutcome } from '@/core/services';
import { EventBus } from '@/core/state/EventBus';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

const RETURN_PATH = 'api/payment/processinstamojoresponse';

/**
 * The gateway hands back to the organisation's server, at this one page. Asked anywhere else, the token would go along,
 * or the question would be another one.
 */
export const isPaymentReturn = (url: string) =>
  [AppConfig.getServerUrl() + RETURN_PATH, AppConfig.getModularMonolithApiUrl(RETURN_PATH)].some((page) =>
    liesUnder(url, page),
  );

/** Says how a payment went, perhaps in a later run of the app than it was made in. */
export function tellOfPayment({ returnUrl, status, amount = '' }: PaymentOutcome) {
  const { alert } = texts().wallet;
  const currency = AppConfig.getAppUser()?.getLearningWalletConfig.currencyConfiguration?.currencyName;
  const amountWithCurrency = currency ? `${amount} ${currency}s` : amount;
  const message =
    status === 'success'
      ? stringTemplateParser(alert.walletRechargeSuccessfully, { amountWithCurrency })
      : alert.paymentFailed;
  AppAlert.show({ message });
  EventBus.fire('paymentAnswered', returnUrl);
}
