import { OWN_ADDRESS } from '../server/ownAddress';
import { inDays } from './dates';
import { certifiedModules } from './learnerFigures';
import type { Records } from './makeRecords';
import type { User } from './users';

/** One that a learner has earned elsewhere and sent in. Their ids count from 5001, above those of modules. */
export interface OwnCertificate {
  userCertificateId: number;
  userId: number;
  courseAccreditationName: string;
  issuingAuthority: string;
  issuedOn: string;
  validUntil: string;
  picture: { bytes: Uint8Array; extension: string };
}

/** The app writes the organisation's own name in its place. */
const PLATFORM = 'tovrin-platform';

/** What others than Acme certify at the end of its modules, and for how many days. */
const authorities: Record<number, { issuingAuthority: string; days: number }> = {
  110: { issuingAuthority: 'Western Board of Electrical Safety', days: 2 * 365 },
};

/** What a learner has earned in the modules, then what they have added. */
export function userCertificatesOf(records: Records, user: User) {
  const earned = certifiedModules(records, user).map(({ moduleId, name, completedOn = '' }) => {
    const { issuingAuthority = PLATFORM, days } = authorities[moduleId] ?? {};
    const daysAgo = Math.round((Date.now() - Date.parse(completedOn)) / 86_400_000);
    return {
      userCertificateId: moduleId,
      userId: user.userId,
      courseAccreditationName: name,
      issuingAuthority,
      issuedOn: completedOn,
      validUntil: days ? inDays(days - daysAgo) : '',
      ...addressesOf(user.userId, moduleId, 'png'),
    };
  });
  const added = records.ownCertificates
    .filter(({ userId }) => userId === user.userId)
    .map(({ picture, ...certificate }) => ({
      ...certificate,
      ...addressesOf(user.userId, certificate.userCertificateId, picture.extension),
    }));
  return [...earned, ...added];
}

export type UserCertificate = ReturnType<typeof userCertificatesOf>[number];

function addressesOf(userId: number, id: number, extension: string) {
  const file = `${OWN_ADDRESS}/certificates/${userId}/${id}`;
  return { certificateImageUrl: `${file}.${extension}`, certificatePDFUrl: `${file}.pdf` };
}
