import type { Records } from './makeRecords';
import { SettingIds } from './settings';

/** A recharge of a wallet, from the request for the gateway's page on. */
export interface Payment {
  userId: number;
  amount: number;
  status: 'pending' | 'success' | 'failed';
}

export const walletSetting = ({ organisation }: Records) =>
  (organisation.settings[SettingIds.LEARNING_WALLET_CONFIGURATION] ?? {}) as {
    enabled?: boolean;
    selfRechargeAllowed?: boolean;
  };
