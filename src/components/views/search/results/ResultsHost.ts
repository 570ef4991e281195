import { useEffect, useState } from 'react';

import { LoadingState } from '@/components/lists/LoadingState';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

export const MODULES_TAB = 'ModulesTabItem';
export const ARTIFACTS_TAB = 'ArtifactTabItem';

/** The `navigation` of the tab or screen that shows a list of results. */
export interface ResultsHost extends Navigator {
  setOptions(options: { title: string }): void;
  isFocused(): boolean;
}

export function resultsTitle(kind: 'modules' | 'artifacts', count = 0) {
  const { explore, module, terms } = texts();
  const [plain, counted] =
    kind === 'modules'
      ? [terms.modules, module.moduleNameWithResultCountText]
      : [explore.artifactsTitle, explore.artifactsWithCount];
  return stringTemplateParser(count > 0 ? counted : plain, { count });
}

/** Puts the number of results into the host's title. It stays during a load, so that the tabs don't jump. */
export function useResultsTitle(
  host: ResultsHost,
  kind: 'modules' | 'artifacts',
  { loadingState, total }: { loadingState: LoadingState; total?: number },
) {
  const [count, setCount] = useState(total);
  if (loadingState !== LoadingState.FETCHING && count !== total) setCount(total);
  const title = resultsTitle(kind, count);
  useEffect(() => host.setOptions({ title }), [host, title]);
}
