import { View } from 'react-native';

import { ImageWithAltText } from '@/components/images/ImageWithAltText';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { navigateToContentDetail } from './content/navigateToContentDetail';
import { LearningContentType } from './content/searchServiceTypes';
import type { SuggestionHit } from './results/SearchApi';

interface Props {
  suggestionData: readonly SuggestionHit[];
  navigation: Navigator;
  onViewAll: () => void;
}

/** Modules and artifacts that match the typed text. Each opens at once. */
export function SearchSuggestionList({ suggestionData, navigation, onViewAll }: Props) {
  const { common, learningContent } = texts();
  if (suggestionData.length === 0)
    return <AppText style={styles.none}>{learningContent.noSuggestionFoundText}</AppText>;

  function open(hit: SuggestionHit) {
    const type = Number.isNaN(Number(hit.id)) ? LearningContentType.Artifact : LearningContentType.Module;
    void navigateToContentDetail({ ...hit, type }, navigation);
  }

  return (
    <>
      <View style={styles.header}>
        <AppText role="heading" type={TextType.BOLD} style={styles.fill}>
          {learningContent.learningContent}
        </AppText>
        <AppTouchable touchableNeutral style={styles.viewAll} onPress={() => onViewAll()}>
          <AppText style={styles.link}>{common.viewAll}</AppText>
        </AppTouchable>
      </View>
      {suggestionData.map((hit, index) => (
        <AppTouchable
          key={`${index}-${hit.id}`}
          touchableNeutral
          style={styles.row}
          onPress={() => open(hit)}
        >
          <ImageWithAltText
            uri={hit.imageUrl}
            thumbnail={AppImages.placeholderImage}
            size={50}
            pictureStyles={styles.picture}
          />
          <AppText numberOfLines={2} style={styles.fill}>
            {hit.name}
          </AppText>
        </AppTouchable>
      ))}
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  none: { margin: 24, textAlign: 'center', color: Theme.NEUTRALCOLOR },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    paddingTop: 4,
    borderTopWidth: 1,
    borderTopColor: Theme.PALEGREY,
  },
  fill: { flex: 1 },
  viewAll: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16 },
  link: { textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  picture: { borderRadius: 5 },
});
