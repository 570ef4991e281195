/*
 * Keeps the records of attached files and turns them into the answers that clients get. Records
 * come from makeAttachments or addAttachment. attachmentsFor picks them by id and sends each
 * through attachmentAnswer, which adds the address, the pages and the kind. The kind is judged by
 * the ending of the name alone, so a record's name must carry the right extension.
 */
import { extname } from 'node:path';

import { OWN_ADDRESS } from '../server/ownAddress';
import type { Records } from './makeRecords';
import { UserIds } from './users';

export const FileContexts = {
  ACTIVITY: 1,
  BUZZ: 2,
  ASSIGNMENT_QUESTION: 3,
  ASSIGNMENT_RESPONSE: 4,
  BUZZ_COMMENT_ATTACHMENT: 5,
  ASSIGNMENT_ATTACHMENT: 6,
  FILE_ATTACHMENT: 14,
  CHAT_ATTACHMENT: 17,
  OJT_QUESTION_REFERENCE: 18,
  OJT_RESPONSE_PROOF: 19,
  OJT_PROOF: 20,
  EVALUATION_RESPONSE_ATTACHMENT: 22,
} as const;

/** A file attached to a post, a question or an answer. With neither `path` nor `bytes` it is a PDF of its pages. */
export interface Attachment {
  id: number;
  name: string;
  contextType: number;
  uploadedBy: number;
  /** Below sandbox/. */
  path?: string;
  /** What was uploaded. */
  bytes?: Uint8Array;
  /** The post that it was uploaded for has taken it. */
  isKept?: boolean;
  /** A document's. They are drawn from documents/texts.md, by its name. */
  pageCount?: number;
  /** The classroom's batch whose taking place it proves. */
  provesBatchId?: number;
}

/** A file on its way, chunk by chunk. */
export interface Upload {
  uploadId: string;
  userId: number;
  fileName: string;
  totalSize: number;
  chunks: Uint8Array[];
  /** Only a video's. */
  uploadToken?: string;
}

/**
 * The extra fields are spread last, so an entry can replace the context type that is set here, as
 * the first of Tara's files does.
 */
const byTara = (id: number, name: string, more: Partial<Attachment>): Attachment => ({
  id,
  name,
  contextType: FileContexts.ASSIGNMENT_ATTACHMENT,
  uploadedBy: UserIds.tara,
  ...more,
});

const onBuzz = (id: number, uploadedBy: number, name: string, more: Partial<Attachment>): Attachment => ({
  id,
  name,
  contextType: FileContexts.BUZZ,
  uploadedBy,
  ...more,
});

/**
 * These ids are fixed by hand and go up to 62. The counter lastAttachmentId must not start below
 * that, or addAttachment would give out an id that is in use.
 */
export const makeAttachments = () => [
  byTara(1, 'The_First_Two_Minutes.pdf', {
    contextType: FileContexts.BUZZ,
    path: 'files/first-two-minutes.pdf',
    pageCount: 1,
  }),
  byTara(11, 'Filter_Order.png', { path: 'assets/img/cards/filter-order.png' }),
  byTara(12, 'Flushing_the_Filters.mp4', { path: 'assets/video/upright.mp4' }),
  byTara(13, 'Tank_Full_Signal.mp3', { path: 'assets/audio/chime.mp3' }),
  byTara(14, 'Spare_Parts.pdf', { pageCount: 40 }),
  byTara(15, 'Report_Templates.zip', { path: 'files/report-templates.zip' }),
  byTara(16, 'Calming_a_Conversation.pdf', { pageCount: 2 }),
  byTara(17, 'Listen_First.png', {
    contextType: FileContexts.ASSIGNMENT_QUESTION,
    path: 'assets/img/cards/conversation.png',
  }),
  byTara(18, 'Openings_That_Work.pdf', { pageCount: 1 }),
  onBuzz(21, 2003, 'Old_and_New_Filter.png', { path: 'assets/img/cards/filter-order.png' }),
  onBuzz(22, 2010, 'Pre-filter_in_Twenty_Seconds.mp4', { path: 'assets/video/upright.mp4' }),
  onBuzz(23, 2019, 'Three_Checks.png', { path: 'assets/img/cards/four-checks.png' }),
  onBuzz(24, 2019, 'Torque_Table.pdf', { pageCount: 2 }),
  onBuzz(25, 2007, 'Sticking_Float_Valve.mp3', { path: 'assets/audio/chime.mp3' }),
  onBuzz(26, 2038, 'Test_Strip.png', {
    contextType: FileContexts.BUZZ_COMMENT_ATTACHMENT,
    path: 'assets/img/cards/models.png',
  }),
  byTara(61, 'What_to_Bring.pdf', { contextType: FileContexts.FILE_ATTACHMENT, pageCount: 1 }),
  byTara(62, 'Finding_the_Academy.pdf', { contextType: FileContexts.FILE_ATTACHMENT, pageCount: 1 }),
];

/** An id is never given twice, also after a deletion. */
export function addAttachment(records: Records, file: Omit<Attachment, 'id'>) {
  // The id comes from a counter in the records and not from the list's length, which shrinks when
  // a file is removed. The object returned is the one in the list, so a later change to it also
  // changes the record.
  const attachment = { ...file, id: ++records.lastAttachmentId };
  records.attachments.push(attachment);
  return attachment;
}

export const isDocument = (name: string) => /\.(pdf|docx?|pptx?)$/i.test(name);

/**
 * Encoding keeps the name a single path segment: "a b#1.pdf" becomes "a%20b%231.pdf", where a bare
 * # would cut the address short.
 */
export const fileUrlOf = ({ id, name }: Attachment) =>
  `${OWN_ADDRESS}/files/${id}/${encodeURIComponent(name)}`;

/** A picture, a sound and a video are their own only page. */
export function pageRecordsOf(attachment: Attachment) {
  // Page addresses count from 1, so file 16 with its two pages gives files/16/pages/1.png and
  // files/16/pages/2.png.
  const { id, name, pageCount } = attachment;
  // A count of 0 is treated like a missing one. A ZIP, or a PDF without a count, then has no pages
  // at all.
  if (!pageCount)
    return /\.(png|jpe?g|gif|heic|mp3|aac|mp4|webm|mov)$/i.test(name)
      ? [{ pageUrl: fileUrlOf(attachment) }]
      : [];
  return Array.from({ length: pageCount }, (_, index) => ({
    pageUrl: `${OWN_ADDRESS}/files/${id}/pages/${index + 1}.png`,
    pageSize: { width: 1000, height: 1414 },
  }));
}

function kindsOf(name: string) {
  // Video is tested first, then sound. Whatever is left shares the last pair, so a PNG, a PDF and
  // a ZIP get the same numbers.
  if (/\.(mp4|webm|mov)$/i.test(name)) return { attachmentType: 3, mediaType: 1 };
  return /\.(mp3|aac)$/i.test(name)
    ? { attachmentType: 2, mediaType: 2 }
    : { attachmentType: 1, mediaType: 3 };
}

/**
 * Only a file with a pageCount lists converted pages here; a picture gets an empty list, although
 * pageRecordsOf alone would give it one page. extname keeps the dot, as in ".pdf".
 */
export const attachmentAnswer = (attachment: Attachment) => ({
  attachmentId: attachment.id,
  fileUrl: fileUrlOf(attachment),
  fileExtension: extname(attachment.name),
  attachmentMetaData: JSON.stringify({ fileName: attachment.name }),
  attachmentContextType: attachment.contextType,
  convertedPagesInfo: attachment.pageCount ? pageRecordsOf(attachment) : [],
  isDownloadable: true,
  uploadedBy: attachment.uploadedBy,
  ...kindsOf(attachment.name),
});

/**
 * The answers follow the order of the records, not that of the ids. An unknown id is passed over
 * silently, and one given twice yields one answer.
 */
export const attachmentsFor = ({ attachments }: Records, ids: number[] = []) =>
  attachments.filter(({ id }) => ids.includes(id)).map(attachmentAnswer);
