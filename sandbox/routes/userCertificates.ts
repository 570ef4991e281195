/*
 * Lists a learner's certificates, takes in new ones and serves their files. A saved certificate
 * goes into records.ownCertificates with its decoded picture, and both the list and the file route
 * read through userCertificatesOf. The file route sends a saved picture as it came, and otherwise
 * draws a sheet and turns it into a PDF or PNG.
 */
import { drawCertificate } from '../documents/drawCertificate';
import { pdfOf } from '../documents/pdfOf';
import { pngOf } from '../documents/pngOf';
import { userCertificatesOf } from '../records/userCertificates';
import { checkedBody, is } from '../server/checkedBody';
import { refuse } from '../server/failures';
import { pictureIn } from '../server/pictureIn';
import { routeGroup } from '../server/routeGroup';
import { sendBytes } from '../server/sendBytes';

const FIRST_OWN_ID = 5001;
/**
 * The form that toISOString gives, such as 2024-05-01T00:00:00.000Z. A time without milliseconds
 * or with an offset instead of Z is refused.
 */
const ISO_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;
const isTime = (value: unknown): value is string => ISO_TIME.test(String(value));

/** The certificates that a learner keeps. */
export const userCertificates = routeGroup();

userCertificates.get('/api/user/getCertificatesForUser', (c) => {
  const found = userCertificatesOf(c.var.records, c.var.user);
  return c.json({ userCertificates: found, totalCount: found.length });
});

userCertificates.get('/api/user/getAccreditationInformation', (c) =>
  c.json({
    accreditationTags: [
      'Basic First Aid',
      'Defensive Driving',
      'Electrical Safety, Level 1',
      'Electrical Safety, Level 2',
      'Fire Warden',
      'Forklift Operation',
      'Handling Refrigerants',
      'Plumbing for Drinking Water Systems',
      'Project Management Foundations',
      'Water Quality Testing',
      'Working at Height',
    ],
    issuingAuthorityTags: [
      'Chamber of Skilled Trades, Pune',
      'Institute for Heating and Cooling',
      'Open College of Distance Learning',
      'Western Board of Electrical Safety',
      'Western Rescue Association',
    ],
  }),
);

userCertificates.post('/api/user/saveUserCertificate', async (c) => {
  const { records, user } = c.var;
  const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
  // The picture's text is kept apart from the other fields, so the record holds the decoded
  // picture and not the text as well.
  const { certificateImageUrl, ...certificate } = await checkedBody(c, {
    userCertificateId: is.exactly(0),
    userId: is.exactly(user.userId),
    issuingAuthority: isText,
    courseAccreditationName: isText,
    issuedOn: isTime,
    // An empty text stands for a certificate without an end date, and written passes it on
    // unchanged.
    validUntil: (value): value is string => value === '' || isTime(value),
    certificateImageUrl: isText,
  });
  // Comes before the push, so a request without a usable picture stores nothing.
  const picture = pictureIn(certificateImageUrl) ?? refuse(400, 'The certificateImageUrl holds no picture.');
  // With two saved certificates the next one gets 5003. The ids stay unique as long as nothing is
  // taken out of the array.
  const userCertificateId = FIRST_OWN_ID + records.ownCertificates.length;
  // The new id follows the spread so that it replaces the 0 sent in the body.
  records.ownCertificates.push({ ...certificate, userCertificateId, picture });
  return c.json(true);
});

/**
 * Turns 2024-03-05T12:00:00.000Z into "5 March 2024". The day is that of the machine's time zone.
 */
const written = (date: string) =>
  date && new Date(date).toLocaleDateString('en-GB', { day: 'numeric', month: 'long', year: 'numeric' });

/** Fetched without a token. */
export const userCertificateFiles = routeGroup();

userCertificateFiles.get('/certificates/:userId/:file', (c) => {
  const { records } = c.var;
  const { file, userId } = c.req.param();
  // There is no signed-in user to go by here, so the path says whose certificates to look through.
  const user = records.users.find((each) => each.userId === Number(userId)) ?? refuse(404, 'No such user.');
  // The slash before the name makes the whole last part of the address count: "15.pdf" doesn't
  // match an address ending in "/115.pdf".
  const certificate =
    userCertificatesOf(records, user).find(({ certificateImageUrl, certificatePDFUrl }) =>
      [certificateImageUrl, certificatePDFUrl].some((url) => url.endsWith(`/${file}`)),
    ) ?? refuse(404, 'No such certificate.');
  const { userCertificateId, issuingAuthority, courseAccreditationName, issuedOn, validUntil } = certificate;
  const own = records.ownCertificates.find((each) => each.userCertificateId === userCertificateId);
  const isDocument = file.endsWith('.pdf');
  // Only saved certificates have a picture of their own. Their PDF is drawn like that of the
  // others.
  if (own && !isDocument) return sendBytes(c, own.picture.bytes, file);

  const sheet = drawCertificate({
    holder: `${user.firstName} ${user.lastName}`,
    course: courseAccreditationName,
    authority: issuingAuthority === 'tovrin-platform' ? 'Acme Academy' : issuingAuthority,
    dates: [written(issuedOn), written(validUntil)],
  });
  return sendBytes(c, isDocument ? pdfOf([sheet]) : pngOf(sheet), file);
});
