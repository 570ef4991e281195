import type { ReactNode } from 'react';
import { View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { FailedView } from '@/components/lists/FailedView';
import type { FetchStatus } from '@/components/lists/useLoader';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

/** A viewer on its black page, once the page service has answered. */
export function ViewerStates({ status, children }: { status: FetchStatus; children: () => ReactNode }) {
  const showFailure = () => (
    <View style={styles.failure}>
      <FailedView failure={status.failure} onRetry={status.restart} />
    </View>
  );
  return (
    <DataFetchAndDisplayPattern
      loadingState={status.loadingState}
      showFetchingMessage={() => <ViewerLoader />}
      showFailedMessage={showFailure}
      showOfflineNotAvailableMessage={showFailure}
      showData={children}
    />
  );
}

export function ViewerLoader({ text }: { text?: string }) {
  return <AppLoader text={text} color={Theme.WHITE} style={styles.loader} textStyle={styles.words} />;
}

const styles = AppStyleSheet.create({
  loader: { backgroundColor: Theme.TRANSPARENT },
  words: { color: Theme.WHITE },
  // Its drawing and words are made for a light page.
  failure: { flex: 1, alignSelf: 'stretch', backgroundColor: Theme.BACKGROUNDCOLOR },
});
