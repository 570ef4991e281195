import type { Stop } from '../stops/Stop';

const wallet = {
  route: 'MyWalletView',
  arrange: ({ orders }) => orders.openWallet(),
} satisfies Partial<Stop>;

export const stops: Stop[] = [
  { name: 'my wallet', ...wallet, shows: ['Wallet Balance', 'Recharge'] },
  { name: 'its months', ...wallet, steps: [{ press: 'month' }], shows: ['Please select any one!!!'] },
  {
    name: 'a month without transactions',
    ...wallet,
    arrange({ orders }) {
      orders.openWallet();
      orders.answerWith('getMonthlyLearningWalletReport', [], { times: Infinity });
    },
    shows: ['No Wallet transactions found for selected month'],
  },
  { name: 'recharging it', ...wallet, steps: [{ press: 'Recharge' }], shows: ['Recharge Amount', 'Proceed'] },
];
