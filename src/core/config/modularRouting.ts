import { before } from '@/core/base/StringUtils';
import { currentDbPointer } from '@/core/state/session';

import { BlobPaths, fetchRemoteJson } from './assetStore';

// The API is moving to a modular application, path by path and organisation by organisation.
// The asset store lists the paths that have moved, as templates such as api/module/{moduleId}/details.
type ModularConfig = Record<string, { allowedApis?: unknown } | undefined>;

let movedPaths: RegExp[] = [];

export const modularMonolithUrl = (server: string) => `${server}modular/`;

export const baseUrl = (server: string, path: string) =>
  (isApiMovedToModularMonolith(path) ? modularMonolithUrl(server) : server) + path;

export function isApiMovedToModularMonolith(path: string) {
  const route = before(path, '?').trim();
  return movedPaths.some((pattern) => pattern.test(route));
}

export function setModularMonolithApiList(templates: unknown[]) {
  movedPaths = templates.flatMap((template) => compile(template) ?? []);
}

/** The lists of all organisations. Never rejects. */
export const downloadModularConfig = () =>
  fetchRemoteJson<ModularConfig | null>(`${BlobPaths.Path.MODULAR_MONOLITH_CONFIG_PATH}config.json`).catch(
    () => null,
  );

/**
 * Takes over the list of the user's organisation, from a download that may have begun before the user was known.
 * Never fails: without the list, every path goes to the main application.
 */
export async function fetchModularMonolithConfig(download = downloadModularConfig()) {
  const config = await download;
  const templates = config?.[currentDbPointer()]?.allowedApis;
  setModularMonolithApiList(Array.isArray(templates) ? templates : []);
}

/** Apart from its placeholders a template is a regular expression, and published lists may rely on that. */
function compile(template: unknown) {
  if (typeof template !== 'string') return undefined;
  try {
    return new RegExp(`^${template.replace(/\{[\w-]+\}/g, '[\\w-]+')}$`, 'i');
  } catch {
    return undefined;
  }
}
