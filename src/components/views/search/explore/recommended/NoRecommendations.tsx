import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Picture } from '@/components/images/Picture';
import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { emptyFn } from '@/core/base/emptyFn';
import { navigateTo, type Navigator, pushScreen } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import { RecommendationCategory as Category } from '@/models/codes/recommendationCategory';
import { RecommendationUtils } from '@/models/search/RecommendationUtils';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { FirstSearchField } from './FirstSearchField';

interface Props {
  category: number;
  isSkillAssessmentTaken?: boolean;
  navigation: Navigator;
}

/** Why a category has nothing, and what would fill it. */
export function NoRecommendations(props: Props) {
  const Content = props.category === Category.BASED_ON_YOUR_SKILL_GAP ? NoSkillGap : EmptyCategory;
  return (
    <View style={[outlines.list, CommonStyles.readingColumn]}>
      <View style={[outlines.card, outlines.place, styles.card]}>
        <Content {...props} />
      </View>
    </View>
  );
}

function EmptyCategory({ category, navigation }: Props) {
  const { image, title, description, isUdf } = RecommendationUtils.getEmptyMessageCategory(category);
  if (isUdf) return <Centred picture={<SvgImage source={image} {...SMALL_DRAWING} />} text={title} />;

  return (
    <>
      <View style={styles.row}>
        <SvgImage source={image} width={120} height={139} fill={CurrentTheme.Theme.AUDIO_SEEK_BAR_COLOR} />
        <View style={styles.words}>
          <AppText type={TextType.MBOLD}>{title}</AppText>
          {!!description && <AppText>{description}</AppText>}
        </View>
      </View>
      {description !== null &&
        (category === Category.BASED_ON_YOUR_SEARCH && description ? (
          <FirstSearchField navigation={navigation} />
        ) : (
          <Action title={texts().recommendedModules.addSkills} onPress={() => addSkills(navigation)} />
        ))}
    </>
  );
}

function NoSkillGap({ isSkillAssessmentTaken, navigation }: Props) {
  const { recommendation, mySkills } = texts();
  if (!isSkillAssessmentTaken) {
    return (
      <>
        <Centred
          picture={<Picture source={AppImages.lock} resizeMode="contain" style={SMALL_DRAWING} />}
          text={recommendation.unlockSection}
        />
        <Action title={recommendation.takeSkillAssessment} onPress={() => openMySkills(navigation)} />
      </>
    );
  }
  return (
    <>
      <Centred
        picture={<SvgImage source={IllustrationNames.emptyRecommendation} {...SMALL_DRAWING} />}
        title={recommendation.noResultFound}
        text={recommendation.noRecommendationAvailableNow}
      />
      {ApplicationConfiguration.isRADOvizuzEnabled && (
        <Action title={mySkills.addSkills} onPress={() => addSkills(navigation)} />
      )}
    </>
  );
}

function Centred({ picture, title, text }: { picture: ReactNode; title?: string; text: string }) {
  return (
    <View style={styles.centred}>
      {picture}
      {!!title && <AppText type={TextType.MBOLD}>{title}</AppText>}
      <AppText style={styles.centredText}>{text}</AppText>
    </View>
  );
}

function Action({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <AppButton
      buttonNeutral
      title={title}
      textType={TextType.SEMIBOLD}
      containerStyle={styles.button}
      onPress={onPress}
    />
  );
}

function addSkills(navigation: Navigator) {
  if (ApplicationConfiguration.isNewSkillWidgetEnable)
    return navigateTo(navigation, RouteNames.MY_SKILL_ADD_LIST);
  navigateTo(navigation, RouteNames.SKILL_EXPLORE_VIEW, {
    isNotSetAlreadySelectedSkill: true,
    onGoBack: emptyFn,
  });
}

/** On top: the recommendations may stand on that very screen, and back should find them there. */
const openMySkills = (navigation: Navigator) =>
  pushScreen(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, {
    key: MaxedSingleWidgetViewKeys.MY_SKILL_WIDGET,
    title: texts().mySkills.title,
  });

const SMALL_DRAWING = { width: 64, height: 64 };

const styles = AppStyleSheet.create({
  // As high as the cards, so that the page below holds still from chip to chip.
  card: { minHeight: outlines.explore.height, justifyContent: 'center', gap: 16, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, gap: 4 },
  centred: { alignItems: 'center', gap: 8 },
  centredText: { maxWidth: 280, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 160 },
});
