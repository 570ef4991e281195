import { userCertificatesOf } from '../../sandbox/records/userCertificates';
import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'all certificates',
    route: 'MaxedSingleWidgetView',
    params: { key: 12, title: 'My Certificates' },
    shows: ['Electrical Isolation in Practice'],
  },
  {
    name: 'a certificate',
    route: 'MyCertificateView',
    params: (records) => {
      const certificate = userCertificatesOf(records, records.users[0]!)[1]!;
      return { title: certificate.courseAccreditationName, certificate };
    },
    shows: ['Share on LinkedIn'],
  },
  {
    name: 'a certificate to add',
    route: 'CreateCertificateView',
    picks: { name: 'fire-warden.jpg', mimeType: 'image/jpeg', size: 4000 },
    steps: [
      { press: 'namePicker' },
      { press: 'Fire Warden' },
      { wait: 500 },
      { press: 'Certificate Image' },
      { wait: 500 },
      { press: 'Camera' },
    ],
    shows: ['Fire Warden', 'Issued On'],
  },
];
