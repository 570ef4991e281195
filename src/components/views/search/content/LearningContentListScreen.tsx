import { SafeAreaView } from 'react-native-safe-area-context';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { ScreenProps } from '@/navigation/slots';

import { LearningContentListView } from './LearningContentListView';
import type { LearningContentSearch } from './learningContentState';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    LearningContentListView: LearningContentSearch | undefined;
  }
}

/** The list by itself, on a screen without a header. */
export function LearningContentListScreen({ navigation, route }: ScreenProps<'LearningContentListView'>) {
  return (
    <SafeAreaView style={styles.screen}>
      <LearningContentListView {...route.params} navigation={navigation} />
    </SafeAreaView>
  );
}

const styles = AppStyleSheet.create({ screen: { flex: 1 } });
