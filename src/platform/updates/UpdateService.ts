export interface Update {
  isMandatory: boolean;
}

/** What the publisher writes into the manifest of an update. The protocol allows only texts there. */
interface UpdateMetadata {
  label?: string;
  mandatory?: string | boolean;
}

/**
 * The update that is waiting, if one is; rejects when the service fails. A phone's service and keys are part of
 * its native project. The browser asks the sandbox, and finds nothing without one.
 */
export type CheckForUpdate = (sandboxUrl?: string) => Promise<Update | undefined>;

/** Fetches the update that the last check found, and tells which share of it (0 to 1) has come. */
export type DownloadUpdate = (onProgress: (share: number) => void) => Promise<void>;

export const metadataOf = (manifest?: object) =>
  (manifest as { metadata?: UpdateMetadata } | undefined)?.metadata ?? {};

export const updateOf = (manifest?: object): Update => ({
  isMandatory: String(metadataOf(manifest).mandatory) === 'true',
});
