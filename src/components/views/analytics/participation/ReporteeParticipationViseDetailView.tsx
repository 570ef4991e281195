import { useState } from 'react';

import { StackPage } from '@/components/screen/StackPage';
import { LearnerList } from '@/components/views/analytics/LearnerList';
import { lastMonth } from '@/components/views/analytics/summary/monthRange';
import { MonthRangeHeader } from '@/components/views/analytics/summary/MonthRangeHeader';
import { useSearchedLearners } from '@/components/views/analytics/useSearchedLearners';
import type { ScreenProps } from '@/navigation/slots';

import { fetchParticipation, type ParticipatingUser } from './fetchParticipation';
import { ParticipationUserItem } from './ParticipationUserItem';

/** Who of the manager's people signs in, how often and for how long. */
export function ReporteeParticipationViseDetailView({ route }: ScreenProps<'ReporteeParticipationView'>) {
  const [range, setRange] = useState(lastMonth);
  const query = { managerTypeId: route.params?.managerTypeId ?? -1, range };
  const users = useSearchedLearners<ParticipatingUser>(
    (searchText, page) => fetchParticipation({ ...query, searchText }, page),
    { keyOf: ({ userId }) => userId, query },
  );

  return (
    <StackPage>
      <MonthRangeHeader range={range} onChange={setRange} />
      <LearnerList list={users} renderItem={(user) => <ParticipationUserItem user={user} />} />
    </StackPage>
  );
}
