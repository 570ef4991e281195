import { ScrollView } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { IllustrationNames } from '@/theme/IllustrationNames';

/** What the search screen shows before there is anything to search for. */
export function WaitingForSearch({ onViewAll }: { onViewAll: () => void }) {
  const { common, explore } = texts();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <SvgImage source={IllustrationNames.emptySearchView} width={165} height={158} />
      <AppText type={TextType.BOLD} style={styles.text}>
        {explore.fetchingView.exploreSearchText}
      </AppText>
      <AppText style={styles.text}>{common.orText}</AppText>
      <AppButton buttonNeutral title={explore.viewAllContent} onPress={() => onViewAll()} />
    </ScrollView>
  );
}

const styles = AppStyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  text: { textAlign: 'center' },
});
