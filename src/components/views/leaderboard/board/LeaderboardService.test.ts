import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { LeaderboardService } from './LeaderboardService';

test('whatever is typed stays in the search, and the choices behind it reach the server', async () => {
  signIn();
  const sent = stubServer({ getLeaderboardDetails: () => ({ allUsers: [] }) });
  await LeaderboardService.getLeaderboardUsers({
    fromIndex: 0,
    recordCount: 20,
    searchText: 'R&D #2',
    filterDataCriteria: [{ fieldId: 12, fieldValue: '101, 102' }],
    skillIds: [7],
  });
  const { searchParams } = new URL(sent[0]!.url);
  expect([searchParams.get('searchText'), searchParams.get('skillIds')]).toEqual(['R&D #2', '7']);
  expect(sent[0]!.url).toContain('fieldValue=101,%20102');
});
