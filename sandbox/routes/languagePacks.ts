/*
 * Serves translated texts as if they lay in folders of static files, one common and one for the
 * organisation. Both routes pass their layers to publishedFile, which builds the manifest or picks
 * the layer that the file name asks for. The records are read at each request, so a new version
 * shows at once.
 */
import type { LanguageLayers } from '../records/languageLayers';
import { refuse } from '../server/failures';
import { routeGroup } from '../server/routeGroup';
import { ASSET_STORE } from './assetStore';

const LANGUAGES = `${ASSET_STORE}/AppContent/language`;

export const languagePacks = routeGroup();

languagePacks.get(`${LANGUAGES}/common/:file{.+}`, (c) =>
  c.json(publishedFile(c.var.records.languageLayers.common, c.req.param('file'))),
);

languagePacks.get(`${LANGUAGES}/clients/:dbPointer/:file{.+}`, (c) => {
  const { organisation, languageLayers } = c.var.records;
  if (c.req.param('dbPointer') !== organisation.dbPointer) refuse(404, 'There is no such folder.');
  return c.json(publishedFile(languageLayers.client, c.req.param('file')));
});

/** A folder holds its manifest, and the newest layer of each language as "fr/1.json". */
function publishedFile(layers: LanguageLayers, file: string): object {
  const published = Object.entries(layers);
  if (file === 'manifest.json') {
    return Object.fromEntries(
      published.map(([language, { version }]) => [language, { dir: language, version }]),
    );
  }
  // The version is part of the name: once French is at 2, "fr/1.json" is answered with 404.
  const layer = published.find(([language, { version }]) => file === `${language}/${version}.json`);
  return layer?.[1].texts ?? refuse(404, 'There is no such file.');
}
