import { readFileSync } from 'node:fs';

import { drawPage } from '../../documents/drawPage';
import { pagesOf } from '../../documents/pagesOf';
import { pdfOf } from '../../documents/pdfOf';
import { pngOf } from '../../documents/pngOf';
import { ActivityTypes, type Activity } from '../../records/activities';
import { clips, videoOf } from '../../records/videos';
import { download } from '../../server/download';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup } from '../../server/routeGroup';
import { sendBytes } from '../../server/sendBytes';
import { interactiveDetails } from './interactiveDetails';
import { openActivity, ownActivity } from './openActivity';

const { DOCUMENT, INTERACTIVE } = ActivityTypes;
const USUAL_PAGE_BYTES = 80_000;
const LONGEST_DOWNLOAD = 20;

/** Acme hands out its PDFs, but for the longest, and nothing that can be edited. */
const isDownloadable = ({ documentFileExtension, volume }: Activity) =>
  documentFileExtension === 'pdf' && volume <= LONGEST_DOWNLOAD;

export const documents = routeGroup();

documents.get('/api/activity/getDocumentActivityDetails/:id/false/true', (c) => {
  const { activity, visit } = openActivity(c, c.req.param('id'), DOCUMENT, INTERACTIVE);
  const { activityId, name: activityName, isMandatory } = activity;
  if (activity.activityType === INTERACTIVE)
    return c.json({ ...visit, activityName, ...interactiveDetails(activity) });

  const convertedPagesInfo = pagesOf(c.var.records, activity).map(({ size, number }) => {
    const pageUrl = `${OWN_ADDRESS}/documents/${activityId}/page-${number}.png`;
    return { pageUrl, previewUrl: pageUrl, pageSize: size };
  });
  return c.json({
    ...visit,
    activityId,
    activityName,
    convertedPagesInfo,
    extension: activity.documentFileExtension,
    isDownloadable: isDownloadable(activity),
    isPublished: true,
    isMandatory,
    // Pages and previews together.
    cumulativeFileSize: 2 * USUAL_PAGE_BYTES * convertedPagesInfo.length,
  });
});

documents.get('/api/activity/downloadActivity/:id/:dbPointer/:userId', (c) => {
  const { records, user } = c.var;
  const { id, dbPointer, userId } = c.req.param();
  if (dbPointer !== records.organisation.dbPointer || Number(userId) !== user.userId)
    refuse(403, 'This file is not for you.');
  const activity = ownActivity(c, id);
  if (activity.file) return download(c, activity.file);
  const video = videoOf(records, activity);
  const { file } = clips[video.clip];
  if (video.isDownloadable) return sendBytes(c, readFileSync(`sandbox/assets/${file}`), file);
  if (!isDownloadable(activity)) refuse(404, 'This activity has no file.');
  return c.body(pdfOf(pagesOf(records, activity).map(drawPage)), 200, { 'Content-Type': 'application/pdf' });
});

/** Fetched without a token. */
export const documentPages = routeGroup();

documentPages.get('/documents/:id/:file', (c) => {
  const { records } = c.var;
  const { id, file } = c.req.param();
  const activity = records.activities.find(
    ({ activityId, activityType }) => activityId === Number(id) && activityType === DOCUMENT,
  );
  const page =
    (activity && pagesOf(records, activity).find(({ number }) => file === `page-${number}.png`)) ??
    refuse(404, 'No such page.');
  return c.body(pngOf(drawPage(page)), 200, { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=3600' });
});
