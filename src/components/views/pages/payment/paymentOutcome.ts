import { AppConfig } from '@/core/AppConfig';
import { isRefusal } from '@/core/http/RequestError';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { originOf } from '@/platform/links/originOf';

const RETURN_PATH = 'api/payment/processinstamojoresponse';

/** The gateway hands back to the organisation's server. Asked anywhere else, the token would go with the question. */
export function isPaymentReturn(url: string) {
  const origin = originOf(url);
  return (
    !!origin && origin === originOf(AppConfig.getServerUrl()) && new URL(url).pathname.includes(RETURN_PATH)
  );
}

/**
 * Asks the server how the payment went, and gives the words for it. Rejects while nobody knows: whoever is then told
 * that it failed pays twice.
 */
export async function confirmPayment(returnUrl: string, amount = '') {
  const { alert } = texts().wallet;
  const answer = await requestJson<{ status?: string } | null | undefined>(returnUrl).catch(
    (error: unknown) => {
      if (isRefusal(error)) return { status: 'refused' };
      throw error;
    },
  );
  if (!answer) throw new RequestError('empty');
  if (answer.status !== 'success') return alert.paymentFailed;

  const currency = AppConfig.getAppUser()?.getLearningWalletConfig.currencyConfiguration?.currencyName;
  const amountWithCurrency = currency ? `${amount} ${currency}s` : amount;
  return stringTemplateParser(alert.walletRechargeSuccessfully, { amountWithCurrency });
}
