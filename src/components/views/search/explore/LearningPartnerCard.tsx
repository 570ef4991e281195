import { View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { LearningPartner } from './RecommendationApi';

interface Props {
  partner: LearningPartner;
  navigation: Navigator;
}

/** A press searches for the partner's keyword. */
export function LearningPartnerCard({ partner, navigation }: Props) {
  const { terms } = texts();
  const count = partner.moduleCount ?? 0;
  const term = count === 1 ? terms.module : terms.modules;
  const searchText = partner.partnerKeyword ?? '';

  const search = () =>
    navigateTo(navigation, RouteNames.SEARCH_VIEW, {
      canDelayRender: true,
      searchText,
      triggerAutomaticSearch: true,
    });

  return (
    <AppTouchable
      disabled={!searchText}
      style={[outlines.card, outlines.place, styles.card]}
      onPress={search}
    >
      <View style={styles.logoArea}>
        <ThumbnailImage
          source={{ uri: partner.imageUrl ?? '' }}
          thumbnail={AppImages.placeholderImage}
          resizeMode="contain"
          backgroundColor={Theme.WHITE}
          style={styles.logo}
        />
      </View>
      <View style={styles.words}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={3} style={styles.caption}>
          {partner.partnerCaption}
        </AppText>
        <TagView text={`${count} ${term}`} />
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const WIDTH = 173;
const { borderRadius } = outlines.card;

const styles = AppStyleSheet.create({
  card: { width: WIDTH, minHeight: 210, backgroundColor: Theme.GREY3 },
  logoArea: {
    alignItems: 'center',
    borderTopStartRadius: borderRadius,
    borderTopEndRadius: borderRadius,
    backgroundColor: Theme.WHITE,
  },
  logo: { width: WIDTH * 0.8, height: WIDTH / 2 },
  words: { flexGrow: 1, justifyContent: 'space-between', gap: 8, padding: 12 },
  caption: { minHeight: 58, color: Theme.WHITE },
});
