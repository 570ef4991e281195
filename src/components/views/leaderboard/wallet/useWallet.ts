import { useState } from 'react';

import { useFetch } from '@/components/lists/useFetch';
import { moment } from '@/core/base/dates';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { useBusEvent } from '@/core/state/useBusEvent';
import { getLearnerWalletHighlights } from '@/models/wallet/learningWallet';

import { fetchTransactions } from './fetchTransactions';
import { monthsSince } from './walletMonths';

const MONTH = 'YYYY-MM';

/** The balance, and the transactions of one month: the present one until another is chosen. */
export function useWallet() {
  const highlights = useFetch(getLearnerWalletHighlights);
  const months = highlights.data ? monthsSince(highlights.data.firstTransactionDate) : [];
  const [chosen, setChosen] = useState<number>();
  const selected = chosen ?? months.length - 1;
  const month = months[selected] ?? moment().startOf('month');
  // An answer for another month than the one that is shown is dropped.
  const transactions = useFetch((signal) => fetchTransactions(month, signal), {
    query: month.clone().locale('en').format(MONTH),
  });

  // A module may have been opened above the wallet. Enrolling can cost, and completing can pay.
  useBusEvent('refreshWallet', highlights.renew);
  useBusEvent('refreshWallet', transactions.renew);

  /** Back to the present month. */
  const refresh = useLatestCallback(async () => {
    const isAnother = chosen !== undefined && chosen !== months.length - 1;
    setChosen(undefined);
    await Promise.all([highlights.reload(), isAnother ? undefined : transactions.reload()]);
  });

  return { highlights, months, selected, choose: setChosen, transactions, refresh };
}
