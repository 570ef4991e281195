import { inDays } from '../records/dates';
import { walletSetting } from '../records/wallet';
import { checkedBody, is } from '../server/checkedBody';
import { checkedQuery, FILLED, WHOLE } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { OWN_ADDRESS } from '../server/ownAddress';
import { routeGroup } from '../server/routeGroup';

const LARGEST_RECHARGE = 5000;

export const wallet = routeGroup();

wallet.get('/api/user/getLearnerWalletHighlights', (c) => {
  const { records, user } = c.var;
  if (!walletSetting(records).enabled) refuse(403, 'Your organisation has no learning wallet.');
  const own = records.enrolments.filter(({ userId }) => userId === user.userId);
  return c.json({
    closingBalance: user.walletBalance,
    debit: own.reduce((sum, { pricePaid = 0 }) => sum + pricePaid, 0),
    firstTransactionDate: inDays(-60),
  });
});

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
  if (!(amount >= 1 && amount <= LARGEST_RECHARGE))
    refuse(400, `Enter an amount from 1 to ${LARGEST_RECHARGE}.`);

  const id = records.payments.push({ userId: user.userId, amount, status: 'pending' });
  return c.json({ redirectUrl: `${OWN_ADDRESS}/pages/payment/?payment_id=${id}&amount=${amount}` });
});

/** Where the gateway's page returns to. A payment is settled once, however often it is asked for. */
wallet.get('/api/payment/processinstamojoresponse', (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, { payment_id: WHOLE, payment_status: FILLED });
  const payment = records.payments[Number(query.payment_id) - 1];
  if (payment?.userId !== user.userId) refuse(404, 'No such payment.');
  if (payment.status === 'pending') {
    payment.status = query.payment_status === 'Credit' ? 'success' : 'failed';
    if (payment.status === 'success') user.walletBalance += payment.amount;
  }
  return c.json({ status: payment.status });
});
