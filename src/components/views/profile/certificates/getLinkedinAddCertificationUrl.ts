import { type DateInput, moment } from '@/core/base/dates';

import { issuerOf, type UserCertificate } from './UserCertificate';

const ADD_PAGE = 'https://www.linkedin.com/profile/add';

/** The page on which the learner adds the certificate to their profile, with its fields filled in. */
export function getLinkedinAddCertificationUrl(certificate: UserCertificate) {
  const { courseAccreditationName, issuedOn, validUntil, certificateImageUrl, userCertificateId } =
    certificate;
  const [issueYear, issueMonth] = monthOf(issuedOn);
  const [expirationYear, expirationMonth] = monthOf(validUntil);
  const fields = {
    name: courseAccreditationName,
    organizationName: issuerOf(certificate),
    issueYear,
    issueMonth,
    expirationYear,
    expirationMonth,
    certUrl: certificateImageUrl,
    certId: userCertificateId,
  };
  const pairs = Object.entries(fields).map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`);
  return `${ADD_PAGE}?startTask=CERTIFICATION_NAME&${pairs.join('&')}`;
}

/** The page counts months from 1. */
function monthOf(date: DateInput) {
  if (!date) return ['', ''];
  const day = moment(date);
  return [day.year(), day.month() + 1];
}
