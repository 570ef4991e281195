import { readFileSync } from 'node:fs';

import { youTubeIdOf } from '../records/videos';
import { routeGroup } from '../server/routeGroup';
import { sendBytes } from '../server/sendBytes';

/** Stands in for the player's script and the thumbnails. The page for phones is assets/youtube/index.html. */
export const youTube = routeGroup();

youTube.get('/youtube/iframe_api', (c) =>
  sendBytes(c, readFileSync('sandbox/files/youtube-player.js'), 'player.js'),
);

/** A video shows its module's or artifact's cover. Like the real service, this one has a picture for unknown ids too. */
youTube.get('/youtube/vi/:videoId/:name{(?:hq|mq|sd|maxres)?default\\.jpg}', (c) => {
  const { activities, artifacts, modules } = c.var.records;
  const activity = activities.find((each) => youTubeIdOf(each) === c.req.param('videoId'));
  const cover =
    modules.find(({ moduleId }) => moduleId === activity?.moduleId)?.moduleImageUrl ??
    artifacts.find(({ video_id }) => video_id === c.req.param('videoId'))?.image_url;
  const picture = cover?.match(/img\/covers\/.+/)?.[0] ?? 'video/practice.png';
  return sendBytes(c, readFileSync(`sandbox/assets/${picture}`), picture);
});
