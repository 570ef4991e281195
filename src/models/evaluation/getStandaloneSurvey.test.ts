import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { getStandaloneSurvey } from './getStandaloneSurvey';

const mandatory = { evaluationType: 3, isMandatory: true };
const unmarked = { evaluationType: 1 };
const feedbackOnPeople = { evaluationType: 2, isMandatory: true };

test.each([
  ['feedback on people is left out', [feedbackOnPeople, unmarked, mandatory], [mandatory], [unmarked]],
  ['no list is no surveys', null, [], []],
])('%s', async (_, answer, mandatorySurveys, optionalSurveys) => {
  signIn();
  stubServer({ 'svc/evaluations/api/evaluation/getMyPendingEvaluations': () => answer });
  expect(await getStandaloneSurvey()).toEqual({ mandatorySurveys, optionalSurveys });
});
