import { useState } from 'react';

import { texts } from '@/language/texts';
import { useHeader } from '@/navigation/useHeader';

/** The header's search for learners by name. The server does the searching. */
export function useLearnerSearch() {
  const [searchText, setSearchText] = useState('');
  useHeader<'ReporteeParticipationView' | 'ReporteeModuleLearnersView'>({
    enableSearch: true,
    placeholderText: texts().peopleAnalytics.searchLearner,
    onSubmit: setSearchText,
    clearSearch: () => setSearchText(''),
  });
  return searchText;
}
