import { createHmac } from 'node:crypto';

import { avProjectOf, makeAvToken } from './avToken';

test('the token is signed for a day, and names its holder', () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_800_000_000_500);
  const token = makeAvToken({ key: '100', secret: 'practice' }, '1_MX4x~', 'asha&role=moderator');
  const [head = '', query = ''] = atob(token.slice('T1=='.length)).split(':');
  expect(query).toMatch(
    /^session_id=1_MX4x~&create_time=1800000000&expire_time=1800086400&role=publisher&connection_data=asha%26role%3Dmoderator&nonce=\d+$/,
  );
  const signature = createHmac('sha1', 'practice').update(query).digest('hex');
  expect(head).toBe(`partner_id=100&sig=${signature}`);
});

test('without key or secret there is no project', () => {
  const key = { settingId: 6, settingValue: '100' };
  expect(avProjectOf([key])).toBeUndefined();
  expect(avProjectOf([key, { settingId: 7, settingValue: 's' }])).toEqual({ key: '100', secret: 's' });
});
