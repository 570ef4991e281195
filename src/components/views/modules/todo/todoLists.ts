import type { FetchStatus } from '@/components/lists/useLoader';
import type { ModuleCardOptions } from '@/components/views/modules/cards/ModuleCardProps';
import { useBusEvent } from '@/core/state/useBusEvent';
import type { LearnerModule } from '@/models/module/LearnerModule';

// What the row on home and the lists in the tabs have in common.

export const todoCardOptions = (module: LearnerModule): ModuleCardOptions => ({
  toIncludeSkillName: true,
  showDueInfo: true,
  showUnEnrollButton: module.canShowUnenroll(),
});

/** The rows stay meanwhile, also where the network is gone: who comes back from a module goes on from its place. */
export function useTodoEvents({ renew }: FetchStatus) {
  useBusEvent('refreshTodo', renew);
}
