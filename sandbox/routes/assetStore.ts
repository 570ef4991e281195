import { routeGroup } from '../server/routeGroup';

export const ASSET_STORE = '/brevantaassetspublic';

/** The store's files that orders can change. The fixed ones lie in sandbox/assets, each at its path. */
export const assetStore = routeGroup();

assetStore.get(`${ASSET_STORE}/AppConfigs/ModularAPIConfig/config.json`, (c) =>
  c.json(c.var.records.modularApis),
);

assetStore.get(`${ASSET_STORE}/clientcontents/appdata/appdata.json`, (c) => c.json(c.var.records.appData));
