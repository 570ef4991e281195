/*
 * Shows a learner's wallet and lets it be recharged. The highlights and the report are worked out
 * from the user's enrolments, while the balance is a number kept on the user. A recharge takes two
 * requests: the first records a pending payment and answers with the address of the payment page,
 * the second settles it and raises the balance. Between them the payment is known by its place in
 * records.payments.
 */
import type { Context } from 'hono';

import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import { walletSetting } from '../records/wallet';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { OWN_ADDRESS } from '../server/ownAddress';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

const LARGEST_RECHARGE = 5000;

export const wallet = routeGroup();

wallet.get('/api/user/getLearnerWalletHighlights', (c) => {
  requireWallet(c);
  const transactions = transactionsOf(c.var.records, c.var.user);
  // An enrolment may have brought points without costing anything, so a missing price counts as 0.
  // The earliest date is found by sorting as text, and without transactions it is empty.
  return c.json({
    closingBalance: c.var.user.walletBalance,
    debit: transactions.reduce((sum, { pricePaid = 0 }) => sum + pricePaid, 0),
    firstTransactionDate: transactions.map(({ enrolledOn }) => enrolledOn).sort()[0] ?? '',
  });
});

const DAY = /^\d{4}-\d\d-\d\d$/;

/** The newest first, from the first day to the last, both by this machine's clock. */
wallet.get('/api/user/getMonthlyLearningWalletReport', (c) => {
  requireWallet(c);
  const { fromDate, toDate } = checkedQuery(c, { fromDate: DAY, toDate: DAY });
  // A date and time without a zone is read as local time. The end is the last millisecond of its
  // day, so the same date twice covers that whole day.
  const [from, to] = [new Date(`${fromDate}T00:00`), new Date(`${toDate}T23:59:59.999`)];
  // Put as a negation to catch dates that don't exist: 2024-13-01 fits DAY but gives an invalid
  // date, and each comparison with that is false. Asking for from > to would let it through.
  if (!(from <= to)) refuse(400, 'That is no period.');
  const inPeriod = transactionsOf(c.var.records, c.var.user)
    .filter(({ enrolledOn }) => new Date(enrolledOn) >= from && new Date(enrolledOn) <= to)
    .sort((a, b) => b.enrolledOn.localeCompare(a.enrolledOn));
  return c.json([
    {
      moduleEnrollmentRecords: inPeriod.map(({ moduleId, completedOn, pricePaid = 0, rewardPoint = 0 }) => {
        // An enrolment may name a module that isn't there; its name and type are then left out of
        // the JSON.
        const module = c.var.records.modules.find((each) => each.moduleId === moduleId);
        return {
          moduleId,
          moduleName: module?.name,
          moduleType: module?.moduleType,
          isComplete: !!completedOn,
          rewardPoint,
          enrollmentCost: pricePaid,
        };
      }),
    },
  ]);
});

function requireWallet({ var: { records } }: Context<SandboxEnv>) {
  if (!walletSetting(records).enabled) refuse(403, 'Your organisation has no learning wallet.');
}

/** The enrolments that moved money. */
const transactionsOf = ({ enrolments }: Records, user: User) =>
  enrolments.filter(
    ({ userId, pricePaid, rewardPoint }) => userId === user.userId && (pricePaid || rewardPoint),
  );

wallet.post('/api/payment/redirecttopayment', async (c) => {
  const { records, user } = c.var;
  const { enabled, selfRechargeAllowed } = walletSetting(records);
  if (!enabled || !selfRechargeAllowed) refuse(403, "You can't recharge your wallet yourself.");
  const { Amount } = await checkedBody(c, {
    Amount: is.filled,
    Email: is.text,
    Name: is.filled,
    PaymentEntityId: is.exactly(1),
    PaymentType: is.exactly(1),
    returnUrl: is.filled,
    Phone: is.digits,
  });
  const amount = Number(Amount);
  // The negation also refuses text that is no number, since NaN fails both comparisons.
  if (!(amount >= 1 && amount <= LARGEST_RECHARGE))
    refuse(400, `Enter an amount from 1 to ${LARGEST_RECHARGE}.`);

  // push returns the new length, so the first payment gets id 1 and lies at index 0. Payments must
  // therefore never be removed or reordered.
  const id = records.payments.push({ userId: user.userId, amount, status: 'pending' });
  return c.json({ redirectUrl: `${OWN_ADDRESS}/pages/payment/?payment_id=${id}&amount=${amount}` });
});

/** Where the gateway's page returns to. A payment is settled once, however often it is asked for. */
wallet.get('/api/payment/processinstamojoresponse', (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, { payment_id: WHOLE, payment_status: FILLED });
  // The way back from id to index. An id of 0 or one beyond the end finds nothing and is answered
  // with the same 404 as another user's payment.
  const payment = records.payments[Number(query.payment_id) - 1];
  if (payment?.userId !== user.userId) refuse(404, 'No such payment.');
  if (payment.status === 'pending') {
    // Any status other than 'Credit' makes the payment fail for good. A credited 500 raises a
    // balance of 200 to 700, and asking again reports success and leaves it at 700.
    payment.status = query.payment_status === 'Credit' ? 'success' : 'failed';
    if (payment.status === 'success') user.walletBalance += payment.amount;
  }
  return c.json({ status: payment.status });
});
