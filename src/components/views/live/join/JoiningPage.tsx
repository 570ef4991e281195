import type { ReactNode } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { LoadingState } from '@/components/lists/LoadingState';
import type { Fetched } from '@/components/lists/useFetch';
import { AppLoader } from '@/components/motion/AppLoader';
import { BarePage } from '@/navigation/BarePage';
import { texts } from '@/language/texts';

interface Props<T> {
  entry: Fetched<T>;
  onBack: () => void;
  children: (data: T) => ReactNode;
}

/** Shows the class once the way into it is known. Until then, and when there is none, there is a way back. */
export function JoiningPage<T>({ entry, onBack, children }: Props<T>) {
  const { data, loadingState, failure, restart } = entry;
  if (loadingState === LoadingState.FETCHED_AND_AVAILABLE) return children(data as T);
  return (
    <BarePage onBack={onBack}>
      <DataFetchAndDisplayPattern
        loadingState={loadingState}
        failure={failure}
        onRetry={restart}
        showFetchingMessage={() => <Validating />}
        showData={() => null}
      />
    </BarePage>
  );
}

export const Validating = () => <AppLoader text={texts().module.alert.waitForValidation} />;
