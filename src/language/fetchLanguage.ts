import { mergeSafely } from '@/core/base/json';
import { currentDbPointer } from '@/core/state/session';

import { DefaultLanguagePack } from './DefaultLanguagePack';
import { LanguageKey } from './LanguageKey';
import { layerSources, loadLayer, readStoredLayer, type LoadedLayer } from './packLayers';
import { builtPack, currentLanguageKey, installPack } from './texts';

let latestLoad: Promise<void> | undefined;

/**
 * Builds and installs the pack of the current language. A failed download leaves the stored or the
 * English texts in its place, and what can't be stored still serves this run.
 */
export function fetchLanguage(): Promise<void> {
  const key = currentLanguageKey();
  const dbPointer = currentDbPointer();

  const load: Promise<void> = Promise.all(layerSources(key, dbPointer).map(loadLayer)).then(
    async (layers) => {
      // A slow answer, or a slow store, must not undo a later choice of language.
      if (load === latestLoad) await Promise.allSettled(layers.map((layer) => layer.keep?.()));
      if (load !== latestLoad) return latestLoad;
      installLayers(key, dbPointer, layers);
    },
  );
  latestLoad = load;
  return load;
}

/** Gives the current language the texts of its last download, without asking the network. */
export async function installStoredPack() {
  const key = currentLanguageKey();
  const dbPointer = currentDbPointer();

  const stored = await Promise.all(layerSources(key, dbPointer).map(readStoredLayer));
  if (!builtPack(key, dbPointer)) installLayers(key, dbPointer, stored);
}

function installLayers(key: string, dbPointer: string, layers: (LoadedLayer | undefined)[]) {
  // Somebody has signed in meanwhile: this pack would push out their organisation's.
  if (dbPointer !== currentDbPointer()) return;

  // Other languages fall back on English as the organisation words it, where this run has loaded that.
  const english = key === LanguageKey.ENGLISH ? undefined : builtPack(LanguageKey.ENGLISH, dbPointer);
  const pack = layers.reduce(
    (below, layer) => mergeSafely(below, layer?.texts),
    english ?? DefaultLanguagePack,
  );
  installPack(key, dbPointer, pack);
}
