import { type CheckForUpdate, type DownloadUpdate, metadataOf, updateOf } from './UpdateService';

// A browser always loads the newest bundle. In the workbench it goes through the steps of an update all the
// same, so that they can be seen: what it installs is the label alone.

interface Manifest {
  launchAsset: { url: string };
}

const LABEL_KEY = 'runningUpdateLabel';

let found: Manifest | undefined;

async function get(url: string) {
  const answer = await fetch(url, { cache: 'no-store' });
  if (!answer.ok) throw new Error(`The update service answered with ${answer.status}.`);
  return answer;
}

export const getRunningUpdateLabel = async (): Promise<string | undefined> =>
  localStorage.getItem(LABEL_KEY) ?? undefined;

export const checkForUpdate: CheckForUpdate = async (sandboxUrl) => {
  if (!sandboxUrl) return undefined;
  const answer = await get(`${sandboxUrl}/updates/manifest`);
  if (answer.status === 204) return undefined;
  found = (await answer.json()) as Manifest;
  return metadataOf(found).label === localStorage.getItem(LABEL_KEY) ? undefined : updateOf(found);
};

export const downloadUpdate: DownloadUpdate = async (onProgress) => {
  if (!found) throw new Error('No update was found.');
  const answer = await get(found.launchAsset.url);
  const total = Number(answer.headers.get('Content-Length'));
  const reader = answer.body!.getReader();
  let received = 0;
  for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
    received += piece.value.length;
    onProgress(received / total);
  }
  localStorage.setItem(LABEL_KEY, metadataOf(found).label ?? '');
};

export const restartIntoUpdate = async () => location.reload();
