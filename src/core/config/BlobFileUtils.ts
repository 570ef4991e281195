import { services } from '@/core/services';
import { texts } from '@/language/texts';

import { fetchRemoteJson, getApiVersionForClearCache } from './assetStore';

function showFailedToFetchSnackbar(text: string) {
  const action = { text: texts().common.dismissText };
  services.showNotice({ text, color: 'ALERT', duration: 'untilDismissed', action });
}

/** `fetchRemoteJson` for a file that the user would miss: a failure also shows the given text. */
async function getBlobJsonFile<T = unknown>(url: string, failureText = ''): Promise<T> {
  try {
    return await fetchRemoteJson<T>(url);
  } catch (error) {
    if (failureText) showFailedToFetchSnackbar(failureText);
    throw error;
  }
}

export const BlobFileUtils = { getApiVersionForClearCache, getBlobJsonFile, showFailedToFetchSnackbar };
