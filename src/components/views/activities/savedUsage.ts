import { completionMark } from '@/core/offline/completionMark';
import { EncryptionConstants } from '@/core/storage/cipher';
import { LocalStorage } from '@/core/storage/LocalStorage';

/** What a player says about the visit so far. */
export interface CurrentUsageAnalytics {
  /** In the player's own format; the empty text when it keeps no usage. */
  metaData: object | '';
  /** The server is to mark the activity complete. */
  markComplete: boolean;
  isXAPI?: boolean;
  lrsConfig?: object;
}

export interface UsageAnalyticsSaveBody {
  analyticsId: number;
  metaData: string;
  isAccessedOnline: boolean;
  closingActivity: boolean;
  isXAPI: boolean;
  lrsConfig: object;
  analyticsMeta: string;
  trackingMetadata: string;
}

type Occasion = Pick<UsageAnalyticsSaveBody, 'analyticsId' | 'closingActivity'>;

export function usageSaveBody(usage: CurrentUsageAnalytics, occasion: Occasion): UsageAnalyticsSaveBody {
  const metaData = usage.metaData === '' ? '' : JSON.stringify(usage.metaData);
  return {
    analyticsId: occasion.analyticsId,
    metaData,
    // As it must read if it has to wait. One that goes out at once says otherwise.
    isAccessedOnline: false,
    closingActivity: occasion.closingActivity,
    isXAPI: usage.isXAPI ?? false,
    lrsConfig: usage.lrsConfig ?? {},
    ...completionMark(usage.markComplete),
    trackingMetadata: metaData && encrypt(metaData),
  };
}

export const usageSaveQuery = (moduleId: number | undefined, isHostedModule = false) =>
  moduleId ? `?isHostedModule=${isHostedModule}&moduleId=${encodeURIComponent(moduleId)}` : '';

const encrypt = (text: string) =>
  LocalStorage.getEncryptedValue(EncryptionConstants.KEY, EncryptionConstants.IV, text);
