import { texts } from '@/language/texts';
import { balanceAfter } from '@/models/wallet/learningWallet';

export interface CostInfoRow {
  title: string;
  price: number | string;
  color: 'COST_COLOR' | 'WALLET_COLOR' | 'BALANCE_COLOR';
  /** The currency's picture. */
  showIcon: boolean;
}

/** What a module costs, what the wallet holds, and what would be left. */
export function getCostInfoData(balance: number, price: number) {
  const { wallet } = texts();
  const rest = balanceAfter(balance, price);
  const isInsufficient = rest < 0;
  const rows: CostInfoRow[] = [
    { title: wallet.moduleCost, price, color: 'COST_COLOR', showIcon: true },
    {
      title: wallet.currentWalletBalance,
      price: isInsufficient ? wallet.unAllocated : balance,
      color: 'WALLET_COLOR',
      showIcon: !isInsufficient,
    },
  ];
  if (rest > 0)
    rows.push({ title: wallet.postEnrolment, price: rest, color: 'BALANCE_COLOR', showIcon: true });
  return { rows, isInsufficient };
}
