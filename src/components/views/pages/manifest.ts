import type { Feature } from '@/navigation/slots';

/** The screens that are a web page: surveys, evaluations, payment, and whatever the organisation links to. */
export const pages: Feature = {
  routes: {
    SurveyView: () => (require('./survey/SurveyView') as typeof import('./survey/SurveyView')).SurveyView,
    CustomWebURLWithParamsView: () =>
      (require('./custom/CustomWebURLWithParamsView') as typeof import('./custom/CustomWebURLWithParamsView'))
        .CustomWebURLWithParamsView,
    PeopleEvaluationWebView: () =>
      (
        require('./evaluation/PeopleEvaluationWebView') as typeof import('./evaluation/PeopleEvaluationWebView')
      ).PeopleEvaluationWebView,
    AdaptiveAssesmentWebView: () =>
      (require('./adaptive/AdaptiveAssesmentWebView') as typeof import('./adaptive/AdaptiveAssesmentWebView'))
        .AdaptiveAssesmentWebView,
    PaymentGateway: () =>
      (require('./payment/PaymentGatewayView') as typeof import('./payment/PaymentGatewayView'))
        .PaymentGatewayView,
  },
};
