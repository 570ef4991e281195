import { isEmbeddedLaunch, manifest } from 'expo-updates';

/** The label ("v7") that the running update was published with in its manifest's metadata; none as installed. */
export async function getRunningUpdateLabel(): Promise<string | undefined> {
  if (isEmbeddedLaunch) return undefined;
  return (manifest as { metadata?: { label?: string } }).metadata?.label;
}
