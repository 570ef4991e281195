import { serveStatic } from '@hono/node-server/serve-static';
import { readFileSync, statSync } from 'node:fs';
import { extname } from 'node:path';

import { ActivityTypes } from '../../records/activities';
import { usageOf } from '../../records/usages';
import { clips, videoOf, videoQuestionAnswer } from '../../records/videos';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery } from '../../server/checkedQuery';
import { encrypted } from '../../server/encrypted';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { membersOf, parsed } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';
import { sendBytes } from '../../server/sendBytes';
import { ASSET_STORE } from '../assetStore';
import { openActivity, ownActivity } from './openActivity';

export const videos = routeGroup();

videos.get('/api/activity/getVideoActivityDetails/:id/false', (c) => {
  checkedQuery(c, { secure: /^true$/ });
  const { activity, usage, visit } = openActivity(c, c.req.param('id'), ActivityTypes.VIDEO);
  const { analyticsId, isComplete, usageAnalytics } = visit;
  const { clip: name, questions, isDownloadable } = videoOf(c.var.records, activity);
  const clip = clips[name];
  const originalUrl = `${OWN_ADDRESS}/videos/${activity.activityId}/video${extname(clip.file)}`;
  return c.json({
    analyticsId,
    activityId: activity.activityId,
    activityName: activity.name,
    isComplete,
    isMandatory: activity.isMandatory,
    extension: extname(clip.file).slice(1),
    isDownloadable,
    originalUrl,
    cumulativeFileSize: statSync(`sandbox/assets/${clip.file}`).size,
    convertedPagesInfo: [
      {
        pageUrl: 'stream' in clip ? `${OWN_ADDRESS}/${clip.stream}` : originalUrl,
        previewUrl: `${originalUrl}&media-pass=${analyticsId}`,
        thumbnailUrl: 'poster' in clip ? `${OWN_ADDRESS}/${clip.poster}` : null,
      },
    ],
    learnerUsageAnalytics: encrypted(JSON.stringify(usageAnalytics)),
    interactiveQuestions: questions.map(videoQuestionAnswer),
    userAnsweredQuestionIds: usage.answeredQuestionIds ?? [],
    allowedViewCount: 0,
  });
});

videos.post('/api/activity/submitInteractiveVideoResponse', async (c) => {
  const { records, user } = c.var;
  const body = await checkedBody(c, {
    interactiveVideoId: is.number,
    userResponseMetadata: is.filled,
    userId: is.exactly(user.userId),
    questionId: is.number,
    correctOption: is.number,
  });
  const activity = ownActivity(c, body.interactiveVideoId);
  const { questionId, options, right } =
    videoOf(records, activity).questions.find((question) => question.questionId === body.questionId) ??
    refuse(404, 'This video has no such question.');
  if (body.correctOption !== right) refuse(400, "correctOption isn't the right option.");

  const tries = parsed(body.userResponseMetadata);
  const isTry = ({ answer, isCorrect, isRewatched }: Record<string, unknown>) =>
    options.some((_, index) => answer === index + 1) &&
    isCorrect === (answer === right) &&
    is.flag(isRewatched);
  if (!Array.isArray(tries) || !tries.map(membersOf).every(isTry) || !tries.at(-1)?.isCorrect)
    refuse(400, 'userResponseMetadata must list the answers given, the right one last.');

  const usage = usageOf(records, user, activity);
  usage.answeredQuestionIds = [...new Set([...(usage.answeredQuestionIds ?? []), questionId])];
  return c.json(true);
});

/** Fetched without a token. */
export const videoFiles = routeGroup();

videoFiles.get('/videos/:id/:file', (c) => {
  const { records } = c.var;
  const activity = records.activities.find(({ activityId }) => activityId === Number(c.req.param('id')));
  const file = activity && clips[videoOf(records, activity).clip].file;
  if (!file || c.req.param('file') !== `video${extname(file)}`) refuse(404, 'No such video.');
  return sendBytes(c, readFileSync(`sandbox/assets/${file}`), file);
});

const THEMES = `${ASSET_STORE}/moduletheme/core`;
const themeClips = (...names: (string | number)[]) =>
  names.flatMap((name) => [`${THEMES}/1/${name}.mp4`, `${THEMES}/ios/1/${name}.mp4`]);

videoFiles.on('GET', themeClips('welcome'), serveStatic({ path: 'sandbox/assets/video/welcome.mp4' }));
videoFiles.on(
  'GET',
  themeClips('complete', 1, 2, 3, 4, 5),
  serveStatic({ path: 'sandbox/assets/video/celebration.mp4' }),
);
