import { RequestError } from '@/core/http/RequestError';

import { linkErrorText, submitErrorText } from './passwordErrorTexts';

const BROKEN = /^Something is broken/;
const GENERAL = /^Something went wrong\. Contact System [^{]+$/;
const DEFAULT = /same as the default password/;

test.each([
  ['{"errorCode":"","message":"Link Expired"}', /has expired\. [^{]+$/, /^Link Expired$/],
  ['{"message":"Invalid Link"}', /is not valid/, GENERAL],
  ['{"errorCode":"","message":"Link already consumed"}', /already been used/, /^Link already consumed$/],
  ['{"errorCode":"FEQ_PasswordReset_001","message":"x"}', DEFAULT, DEFAULT],
  ['{"errorCode":"FEQ_Other","message":"Link Expired"}', GENERAL, GENERAL],
  ['{"errorCode":""}', BROKEN, BROKEN],
  ['<html>', BROKEN, BROKEN],
])('the failure %s, of a link and of a password', (responseText, ofLink, ofPassword) => {
  const error = new RequestError('refused', { status: 400, responseText });
  expect(linkErrorText(error)).toMatch(ofLink);
  expect(submitErrorText(error)).toMatch(ofPassword);
});
