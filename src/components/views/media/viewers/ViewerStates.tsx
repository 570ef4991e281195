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
    <View style={styles.page}>
      <View style={styles.card}>
        <FailedView failure={status.failure} onRetry={status.restart} />
      </View>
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
  page: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
  },
  // The failure's drawing and words need a light ground, and the header's white arrow the black one.
  card: {
    width: '100%',
    maxWidth: 360,
    padding: 16,
    borderRadius: 16,
    backgroundColor: Theme.BACKGROUNDCOLOR,
  },
});
