import type { Feature } from '@/navigation/slots';

import { AdaptiveAssesmentWebView } from './adaptive/AdaptiveAssesmentWebView';
import { CustomWebURLWithParamsView } from './custom/CustomWebURLWithParamsView';
import { PeopleEvaluationWebView } from './evaluation/PeopleEvaluationWebView';
import { tellOfPayment } from './payment/paymentOutcome';
import { PaymentGatewayView } from './payment/PaymentGatewayView';
import { SurveyView } from './survey/SurveyView';

/** The screens that are a web page: surveys, evaluations, payment, and whatever the organisation links to. */
export const pages: Feature = {
  routes: {
    SurveyView: () => SurveyView,
    CustomWebURLWithParamsView: () => CustomWebURLWithParamsView,
    PeopleEvaluationWebView: () => PeopleEvaluationWebView,
    AdaptiveAssesmentWebView: () => AdaptiveAssesmentWebView,
    PaymentGateway: () => PaymentGatewayView,
  },
  services: { tellOfPayment: (outcome) => tellOfPayment(outcome) },
};
