import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { type Navigator, navigateTo } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

/** For a skill with nothing more to take up: the whole catalogue is there instead. */
export function EmptyExploreView({ navigation }: { navigation: Navigator }) {
  const { exploreContent, exploreContentText } = texts().mySkills;
  return (
    <View style={styles.page}>
      <Picture source={AppImages.emptyExploreView} resizeMode="contain" style={styles.picture} />
      <AppText numberOfLines={linesInLargeFont(4)} style={styles.text}>
        {exploreContentText}
      </AppText>
      <AppButton
        buttonNeutral
        title={exploreContent}
        onPress={() =>
          navigateTo(navigation, 'SearchView', {
            canDelayRender: true,
            searchText: '',
            triggerAutomaticSearch: true,
          })
        }
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  page: { alignItems: 'center', gap: 16, padding: 24 },
  picture: { width: 206, height: 138 },
  text: { maxWidth: 320, textAlign: 'center' },
});
