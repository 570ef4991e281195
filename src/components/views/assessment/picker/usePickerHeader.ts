import { useState } from 'react';

import { texts } from '@/language/texts';
import { useHeader } from '@/navigation/useHeader';

/** Title and search of both steps. Returns what the learner has typed. */
export function usePickerHeader() {
  const [searchText, setSearchText] = useState('');
  const { addSkills, searchSkill } = texts().mySkills;
  useHeader<'MySkillAddListView'>({
    title: addSkills,
    enableSearch: true,
    searchText: '',
    placeholderText: searchSkill,
    onChangeText: setSearchText,
    clearSearch: () => setSearchText(''),
  });
  return searchText;
}
