import { useState } from 'react';

import { AppConfig } from '@/core/AppConfig';

import { ModuleSearchResultList } from './ModuleSearchResultList';
import type { ResultsHost } from './ResultsHost';
import { SafeSearchResultList } from './SafeSearchResultList';

interface ModuleSearchResultsViewProps {
  /** Its title is set to "Modules (20)". */
  navigation: ResultsHost;
  searchText: string;
  canShowActivityName?: boolean;
  canShowSkillName?: boolean;
  isInColumn?: boolean;

  // The plain search knows none of these.
  skillId?: number | string;
  toExcludeEnrolledModules?: boolean;
  isFromAddSkill?: boolean;
}

/** The modules that match a text, by the search that the organisation has. Fills a parent that has a height. */
export function ModuleSearchResultsView({
  skillId = 0,
  canShowActivityName = false,
  canShowSkillName = false,
  ...props
}: ModuleSearchResultsViewProps) {
  const [hasFacets] = useState(() => AppConfig.getAppUser()?.isNLPSearchEnabled());
  const list = { ...props, canShowActivityName, canShowSkillName };
  return hasFacets ? (
    <ModuleSearchResultList {...list} skillIdToFilter={skillId} />
  ) : (
    <SafeSearchResultList {...list} />
  );
}
