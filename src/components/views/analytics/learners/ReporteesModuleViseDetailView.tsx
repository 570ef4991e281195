import { StackPage } from '@/components/screen/StackPage';
import { LearnerList } from '@/components/views/analytics/LearnerList';
import { useSearchedLearners } from '@/components/views/analytics/useSearchedLearners';
import type { ScreenProps } from '@/navigation/slots';

import { fetchModuleLearners, type ModuleLearner } from './fetchModuleLearners';
import { ModuleLearnerItem } from './ModuleLearnerItem';

/** Who of the manager's people has a module, and how far each one is. */
export function ReporteesModuleViseDetailView({ route }: ScreenProps<'ReporteeModuleLearnersView'>) {
  const { moduleId = -1, managerTypeId = -1, reporteeType } = route.params ?? {};
  const query = { moduleId, managerTypeId, reporteeType };
  const learners = useSearchedLearners<ModuleLearner>(
    (searchText, page) => fetchModuleLearners({ ...query, searchText }, page),
    { keyOf: ({ userName, userDisplayName }) => userName ?? userDisplayName ?? '', query },
  );

  return (
    <StackPage>
      <LearnerList list={learners} renderItem={(learner) => <ModuleLearnerItem learner={learner} />} />
    </StackPage>
  );
}
