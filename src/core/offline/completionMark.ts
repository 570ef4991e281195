import { parseObject } from '@/core/base/json';
import { EncryptionConstants, getDecryptedValue, getEncryptedValue } from '@/core/storage/cipher';

import { isUsage, type Work } from './keptWork';

/** The field of a usage save that tells whether it completes the activity. */
export const completionMark = (isCompleting: boolean) => ({
  analyticsMeta: getEncryptedValue(
    EncryptionConstants.KEY,
    EncryptionConstants.IV,
    `${isCompleting}+${Date.now()}`,
  ),
});

/** "true" or "false", from the encrypted "true+1700000000000"; empty when that can't be read. */
export function completionFlagOf({ dataToSave }: Work) {
  const { analyticsMeta = '' } = parseObject<{ analyticsMeta?: string }>(dataToSave) ?? {};
  try {
    return (
      getDecryptedValue(EncryptionConstants.KEY, EncryptionConstants.IV, analyticsMeta).split('+')[0] ?? ''
    );
  } catch {
    return '';
  }
}

export const isCompleting = (work: Work) => isUsage(work) && completionFlagOf(work) === 'true';
