import { surveyUrl } from '../../sandbox/records/addresses';
import { runIdOf } from '../../sandbox/records/surveys';
import { UserIds } from '../../sandbox/records/users';
import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import { CALLBACK } from '../stops/params';
import type { Stop } from '../stops/Stop';

const PAGE = ['embedded-page'];
const survey = {
  postMessageType: 'survey-learner-response',
  showHeader: true,
  headerTitle: 'Survey',
  onClose: CALLBACK,
};
const notified = (evaluationId: number) => ({
  ...survey,
  isFromNotification: true,
  entityId: runIdOf(UserIds.asha, evaluationId),
  eventData: JSON.stringify({ evaluationId, evaluationName: 'How Is the New Van Working for You?' }),
});

export const stops: Stop[] = [
  {
    name: 'a survey',
    route: 'SurveyView',
    params: { uri: surveyUrl('Safe-Lifting', UserIds.asha) },
    shows: PAGE,
  },
  { name: 'a survey without an address', route: 'SurveyView' },
  {
    name: "the organisation's own page",
    route: 'CustomWebURLWithParamsView',
    params: { url: `${OWN_ADDRESS}/pages/custom/`, title: 'Learning hub' },
    shows: PAGE,
  },
  {
    name: 'a page without an address',
    route: 'CustomWebURLWithParamsView',
    params: { title: 'Learning hub' },
  },
  {
    name: 'an evaluation from a notification',
    route: 'PeopleEvaluationWebView',
    params: notified(41),
    shows: PAGE,
  },
  {
    name: 'an evaluation that is answered already',
    route: 'PeopleEvaluationWebView',
    params: notified(40),
    shows: ['You already submitted this feedback'],
  },
  {
    name: 'a payment without an address',
    route: 'PaymentGateway',
    params: { amount: '50' },
    shows: ['Sorry we are lost. Please try again later.'],
  },
];
