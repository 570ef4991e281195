import { AppConfig } from '@/core/AppConfig';
import { DateUtils } from '@/core/base/DateUtils';
import { requestJson } from '@/core/http/requestJson';
import type { Look } from '@/core/http/unlessDone';
import type { SortOrder } from '@/models/codes/sortKeys';

/** A certificate that the learner has earned here or brought along. Dates and addresses may be empty. */
export interface UserCertificate {
  userCertificateId?: number;
  courseAccreditationName?: string | null;
  issuingAuthority?: string | null;
  issuedOn?: string | null;
  validUntil?: string | null;
  certificateImageUrl?: string | null;
  certificatePDFUrl?: string | null;
}

export type CertificateSortKey = 'issuingAuthority' | 'issuedOn' | 'validUntil' | 'courseAccreditationName';

export interface CertificateSort {
  key: CertificateSortKey;
  order: SortOrder;
}

interface CertificatesAnswer {
  userCertificates?: UserCertificate[] | null;
  totalCount?: number;
}

export const certificatesUrl = () => AppConfig.getApiUrl('api/user/getCertificatesForUser');

export async function fetchCertificates(look: Look) {
  const { userCertificates, totalCount } = await requestJson<CertificatesAnswer>(certificatesUrl(), look);
  const certificates = userCertificates ?? [];
  return { certificates, totalCount: totalCount ?? certificates.length };
}

/** By the characters themselves: capitals come first, and equal certificates keep their order. */
export function sortCertificates(certificates: UserCertificate[], { key, order }: CertificateSort) {
  const direction = order === 'asc' ? 1 : -1;
  return [...certificates].sort((a, b) => {
    const [first, second] = [a[key] ?? '', b[key] ?? ''];
    return first === second ? 0 : first < second ? -direction : direction;
  });
}

/** The server's name for the organisation itself. */
const PLATFORM = 'tovrin-platform';

export function issuerOf({ issuingAuthority }: UserCertificate) {
  if (issuingAuthority !== PLATFORM) return issuingAuthority ?? '';
  return AppConfig.getAppUser()?.getUserCertificateIssuingAuthority() ?? '';
}

export const CERTIFICATE_DATE = 'MMM Do, YYYY';

export const writtenDate = (date: string | null | undefined) =>
  date ? DateUtils.formatDate(date, CERTIFICATE_DATE) : '';
