import { signIn } from '@test/signIn';

import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';
import { freshchat } from '@/platform/supportChat/freshchat';
import { intercom } from '@/platform/supportChat/intercom';

import { startSupportChats } from './supportChats';

test('a desk that is slow to answer keeps nobody from the other', () => {
  const user = signIn({
    appEntitlements: { intercomEnabled: true },
    settings: {
      [ApplicationSettingIds.SYSTEM_CONFIGURATION]: { chatSupportProviderConfiguration: { enabled: true } },
    },
  });
  const starts = [
    jest.spyOn(intercom, 'start').mockReturnValue(new Promise(() => {})),
    jest.spyOn(freshchat, 'start').mockResolvedValue(),
  ];
  startSupportChats(user, '');
  expect(starts.map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
