import type { BatchToComplete } from '@/components/views/classroom/attendance/BatchApi';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ClassroomCompletionTodoListView: undefined;
    /** `onGoBack` is called once the batch has been completed. */
    ClassroomCompletionView: { title: string; batch: BatchToComplete; onGoBack?: () => void };
  }
}
