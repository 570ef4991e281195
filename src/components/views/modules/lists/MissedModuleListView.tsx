import { emptyFn } from '@/core/base/emptyFn';

import { ModuleCardList } from './ModuleCardList';
import { MISSED_LIST } from './moduleLists';
import { useModuleList } from './useModuleList';

/** The live sessions that took place without the learner. They can't be opened. */
export function MissedModuleListView() {
  const list = useModuleList(MISSED_LIST);
  return <ModuleCardList settings={MISSED_LIST} list={list} onOpen={emptyFn} />;
}
