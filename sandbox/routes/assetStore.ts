import { serveStatic } from '@hono/node-server/serve-static';

import { routeGroup } from '../server/routeGroup';

export const ASSET_STORE = '/brevantaassetspublic';

/** The store's files that orders can change. The fixed ones lie in sandbox/assets, each at its path. */
export const assetStore = routeGroup();

assetStore.get(`${ASSET_STORE}/AppConfigs/ModularAPIConfig/config.json`, (c) =>
  c.json(c.var.records.modularApis),
);

assetStore.get(`${ASSET_STORE}/clientcontents/appdata/appdata.json`, (c) => c.json(c.var.records.appData));

// The video about skill scores and the mark of a new career skill: other files stand in for them.
assetStore.get(
  `${ASSET_STORE}/appassets/tovrinproductassets/tovrin-skill-scores.mp4`,
  serveStatic({ path: 'sandbox/assets/video/welcome.mp4' }),
);

assetStore.get(
  `${ASSET_STORE}/AppContent/AppAssets/LXP/career-progression.gif`,
  serveStatic({ path: 'sandbox/assets/img/coin.png' }),
);
