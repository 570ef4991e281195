import type { ReactNode } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';

import { CoachingSkillListPlaceholder } from './CoachingSkillListPlaceholder';
import type { CoachingEditor } from './useCoachingEditor';

/** Waits for the reportee's skills. Somebody without any can still be given some. */
export const SkillsToRate = ({ editor, children }: { editor: CoachingEditor; children: () => ReactNode }) => (
  <DataFetchAndDisplayPattern
    loadingState={editor.skillStatus.loadingState}
    failure={editor.skillStatus.failure}
    onRetry={() => void editor.skillStatus.restart()}
    showFetchingMessage={() => <CoachingSkillListPlaceholder />}
    showEmptyData={children}
    showData={children}
  />
);
