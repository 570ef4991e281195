import type { Stop } from '../stops/Stop';

const gallery = { route: 'Gallery', params: { page: 'Uploads' } } as const;

const REPORT = { name: 'Site visit report Pune.pdf', mimeType: 'application/pdf', size: 1_048_577 };
const FILM = { name: 'Filter change.mp4', mimeType: 'video/mp4', size: 5_243_880 };

const pickReport = [{ press: 'PDF or DOCX only' }];
const uploadReport = [...pickReport, { press: 'Upload' }];
const record = [{ press: 'A recording' }, { press: 'Start' }, { wait: 2200 }];
const convert = [{ press: 'Convert a document' }, { wait: 1000 }, { press: 'Upload' }];

export const stops: Stop[] = [
  { name: 'sources', ...gallery, steps: [{ press: 'Any file' }], shows: ['Camera'] },
  {
    name: 'options with a count',
    ...gallery,
    steps: [{ press: 'Attach to a comment' }],
    shows: ['Files (2)'],
  },
  {
    name: 'refused format',
    ...gallery,
    picks: { name: 'notes.txt', mimeType: 'text/plain', size: 12 },
    steps: pickReport,
    shows: ['formatNotSupported'],
  },
  {
    name: 'question before the upload',
    ...gallery,
    picks: { ...REPORT, name: 'Sicherheitsunterweisung Lager und Versand, zweites Quartal, Endfassung.pdf' },
    steps: pickReport,
    shows: ['Are you sure you want to upload?'],
  },
  {
    name: 'uploading',
    ...gallery,
    picks: REPORT,
    arrange: ({ orders }) => orders.delay('api/fileUpload/completeUpload', 40_000),
    steps: uploadReport,
    shows: ['uploadedBytes'],
  },
  {
    name: "Android's back button leaves an upload alone",
    platform: 'android',
    ...gallery,
    picks: FILM,
    arrange: ({ orders }) => orders.delay('api/fileUpload/completeUpload', 40_000),
    steps: [
      { press: 'Any file' },
      { press: 'Show All' },
      { press: 'Upload' },
      { back: true },
      { wait: 1000 },
    ],
    shows: ['uploadedBytes'],
  },
  {
    name: 'uploaded',
    ...gallery,
    picks: REPORT,
    steps: uploadReport,
    shows: ['File uploaded successfully!'],
  },
  {
    name: 'failed upload',
    ...gallery,
    picks: REPORT,
    arrange: ({ orders }) => orders.fail('api/fileUpload/Upload'),
    steps: uploadReport,
    shows: ['Error uploading file!'],
  },
  {
    name: 'a film through the video service',
    ...gallery,
    picks: FILM,
    steps: [{ press: 'To the video service' }, { press: 'Upload' }],
    shows: ['Uploaded Filter_change.mp4'],
  },
  {
    name: 'a photo from the camera',
    ...gallery,
    picks: { name: 'IMG_2041.jpg', mimeType: 'image/jpeg', size: 2048 },
    steps: [{ press: 'Any file' }, { press: 'Camera' }],
    shows: ['IMG_2041.jpg'],
  },
  {
    name: 'filming',
    platform: 'android',
    ...gallery,
    steps: [
      { press: 'Any file' },
      { press: 'Video' },
      { wait: 500 },
      { press: 'Other camera' },
      { wait: 500 },
      { press: 'Start' },
    ],
    shows: ['00:03 / 02:00'],
  },
  { name: 'recording', ...gallery, steps: record, shows: ['Done'] },
  {
    name: 'an uploaded recording',
    ...gallery,
    steps: [...record, { press: 'Done' }, { press: 'Upload' }],
    shows: ['File uploaded successfully!'],
  },
  { name: 'voice strip', ...gallery, steps: [{ press: 'Voice message' }, { wait: 3000 }], shows: ['Send'] },
  {
    name: 'converting',
    ...gallery,
    picks: REPORT,
    steps: [...convert, { wait: 2500 }],
    shows: ['Uploading'],
  },
  {
    name: 'converted',
    ...gallery,
    picks: REPORT,
    steps: [...convert, { wait: 4000 }],
    shows: ['Converted into 10 pages'],
  },
];
