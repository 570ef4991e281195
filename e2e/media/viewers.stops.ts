import type { Sandbox } from '../../sandbox/makeSandbox';
import { attachmentsFor } from '../../sandbox/records/attachments';
import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import { stops as coachingForm } from '../coaching/coachingForm.stops';
import type { Stop } from '../stops/Stop';

const PICTURE = `${OWN_ADDRESS}/files/11/Filter_Order.png`;

/** A picture, a video, a sound, a document of 40 pages and an archive. */
const viewing = (index: number): Pick<Stop, 'route' | 'params'> => ({
  route: 'AttachmentView',
  params: (records) => ({
    attachmentDetails: {
      attachments: attachmentsFor(records, [11, 12, 13, 14, 15]),
      index,
      apiUrl: 'api/assignment/getAttachmentPages/',
    },
  }),
});

const alone = (type: string, imageUrl: string): Pick<Stop, 'route' | 'params'> => ({
  route: 'ChatAttachmentView',
  params: {
    messageItem: { type, imageUrl, sentOn: '2026-03-10T14:05' },
    userDetails: { name: 'Tara Novak' },
  },
});

const failing = (id: number) => (sandbox: Sandbox) => sandbox.orders.fail(`getAttachmentPages/${id}`, 500);

const newCoaching = coachingForm[0]!;

export const stops: Stop[] = [
  { name: 'a picture', ...viewing(0), shows: ['1 of 1'] },
  { name: 'a video at rest', ...viewing(1), shows: ['Play'] },
  { name: 'a video playing', ...viewing(1), slowsVideos: true, steps: [{ press: 'Play' }], shows: ['Pause'] },
  { name: 'a sound', ...viewing(2), steps: [{ press: 'Play Audio' }], shows: ['Stop'] },
  { name: 'a document', ...viewing(3), shows: ['1 of 40'] },
  { name: 'an archive', ...viewing(4), shows: ['No preview available for zip format'] },
  { name: 'pages that fail', ...viewing(3), arrange: failing(14), shows: ['Try Again'] },
  {
    name: 'pages at the second try',
    ...viewing(3),
    arrange: failing(14),
    steps: [{ press: 'Try Again' }],
    shows: ['1 of 40'],
  },
  { name: 'a sound that fails', ...viewing(2), arrange: failing(13), shows: ['Unable to load Audio'] },
  {
    ...newCoaching,
    name: 'a picture that has just been uploaded',
    steps: [...newCoaching.steps!, { wait: 1500 }, { press: 'Pressure_test.jpg' }],
    shows: ['1 of 1'],
  },
  { name: 'a picture from a chat', ...alone('image', PICTURE), shows: ['Tara Novak', 'zoomableImage'] },
  { name: 'a missing picture from a chat', ...alone('image', ''), shows: ['Tara Novak'] },
  {
    name: 'a video from a chat',
    ...alone('video', `${OWN_ADDRESS}/video/extinguisher.mp4`),
    shows: ['videoTouchArea'],
  },
  { name: 'a sound from a chat', ...alone('audio', `${OWN_ADDRESS}/audio/chime.mp3`), shows: ['Tara Novak'] },
  {
    name: 'the lists',
    route: 'Gallery',
    params: { page: 'Attachments' },
    shows: ['Next attachment', 'Play Audio'],
  },
];
