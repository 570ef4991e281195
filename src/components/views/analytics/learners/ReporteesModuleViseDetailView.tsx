import { usePagedList } from '@/components/lists/usePagedList';
import { StackPage } from '@/components/screen/StackPage';
import { LearnerList } from '@/components/views/analytics/LearnerList';
import { useLearnerSearch } from '@/components/views/analytics/useLearnerSearch';
import type { ScreenProps } from '@/navigation/slots';

import { fetchModuleLearners, type ModuleLearner } from './fetchModuleLearners';
import { ModuleLearnerItem } from './ModuleLearnerItem';

/** Who of the manager's people has a module, and how far each one is. */
export function ReporteesModuleViseDetailView({ route }: ScreenProps<'ReporteeModuleLearnersView'>) {
  const { moduleId = -1, managerTypeId = -1, reporteeType } = route.params ?? {};
  const searchText = useLearnerSearch();
  const query = { moduleId, managerTypeId, reporteeType, searchText };
  const learners = usePagedList<ModuleLearner>((page) => fetchModuleLearners(query, page), {
    pageSize: 10,
    keyOf: ({ userName, userDisplayName }) => userName ?? userDisplayName ?? '',
    query,
  });

  return (
    <StackPage>
      <LearnerList list={learners} renderItem={(learner) => <ModuleLearnerItem learner={learner} />} />
    </StackPage>
  );
}
