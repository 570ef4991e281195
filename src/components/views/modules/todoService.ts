import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';

export interface TodoCounts {
  totalCount: number;
  selfPacedModuleCount: number;
  liveModuleCount: number;
  moocModuleCount: number;
  iltModuleCount: number;
}

/** How many modules are pending. Every page of the list brings the counts, so the smallest will do. */
export const fetchTodoCounts = (signal: AbortSignal) =>
  requestJson<TodoCounts>(
    AppConfig.getApiUrl('api/module/getPagedToDoList?limit=1&offset=0&sortBy=&searchText='),
    {
      isOfflineEnabled: true,
      signal,
    },
  );
