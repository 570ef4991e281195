import { memo } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { emptyFn } from '@/core/base/emptyFn';
import type { Navigator } from '@/core/navigateTo';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { navigateToModuleDetailsView } from '@/models/module/ModuleNavigation';
import type { ModuleDetailsParams } from '@/models/module/moduleRoutes';
import { RecommendationUtils } from '@/models/search/RecommendationUtils';

import { markEnrolled, useEnrollStatus } from './cardEnrolments';
import { enrolmentLabel } from './enrolmentLabel';
import { exploreCardSize } from './exploreCardSize';
import { CardEnrollButton } from './parts/CardEnrollButton';
import { CardFrame } from './parts/CardFrame';
import { CardName } from './parts/CardName';
import { CardPicture } from './parts/CardPicture';
import { CardTags, chip } from './parts/CardTags';
import { exploreCardStyles } from './parts/exploreCardStyles';
import { KindLine } from './parts/KindLine';
import { PriceTag } from './parts/PriceTag';
import { type SelectionProps, SelectionTag } from './parts/SelectionTag';
import { VersionTag } from './parts/VersionTag';

type ForDetails = 'isJourneyMode' | 'isFromAddSkill' | 'isFromSearch' | 'onModuleItemClose';

export interface ExploreModuleItemProps extends SelectionProps, Pick<ModuleDetailsParams, ForDetails> {
  moduleData: LearnerModule;
  navigation: Navigator;
  /** The card of a strip; otherwise that of a grid, sized from the window. */
  scrollTypeHorizontal?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** On unless told otherwise. */
  showEnrollButton?: boolean;
  canShowSkillName?: boolean;
  /** In a grid: the activity that matched a search. */
  canShowActivityName?: boolean;
  canShowEnrolledLabel?: boolean;
  isSelectionEnabled?: boolean;
  isNavigationAllowed?: boolean;
  /** Its presses are logged, under `category`, and it names its version. */
  recommended?: boolean;
  category?: string;
  /** Just before the details open. */
  onModuleItemClicked?: () => void;
  /** The learner has enrolled on the details screen. */
  updateModuleEnrollmentStatus?: (moduleId: number) => void;
}

/** A module on offer, whether the learner is enrolled in it or not. A press opens its details. */
export const ExploreModuleItem = memo(function ExploreModuleItem(props: ExploreModuleItemProps) {
  const { moduleData: module, scrollTypeHorizontal: isInStrip = false, containerStyle } = props;
  const {
    canShowSkillName: hasSkillName = true,
    canShowEnrolledLabel = true,
    isNavigationAllowed = true,
    showEnrollButton = true,
  } = props;
  const { width: windowWidth } = useWindowDimensions();
  const hasActivityName = !!props.canShowActivityName && buildSettings.HIDE_MATCHED_ACTIVITIES !== 'true';
  // The learner may enrol or leave on another screen.
  useEnrollStatus(module);
  const label = canShowEnrolledLabel && enrolmentLabel(module);
  const openDetails = () => navigateToModuleDetails(props);

  return (
    <CardFrame
      module={module}
      disabled={!isNavigationAllowed}
      style={exploreCardSize({ isInStrip, hasActivityName, hasSkillName, windowWidth, containerStyle })}
      button={
        <>
          {props.isSelectionEnabled && <SelectionTag {...props} module={module} />}
          {showEnrollButton && (
            <CardEnrollButton module={module} navigation={props.navigation} onOpenDetails={openDetails} />
          )}
        </>
      }
      onPress={openDetails}
    >
      <View style={exploreCardStyles.pictureArea}>
        <CardPicture address={module.moduleImageUrl} style={StyleSheet.absoluteFill} />
        {!!label && <TagView text={label} ctrStyle={chip} />}
        <PriceTag module={module} style={exploreCardStyles.price} />
      </View>
      <View style={exploreCardStyles.details}>
        <CardName module={module} />
        {hasSkillName && <CardTags module={module} skillOnly />}
        {hasActivityName && !isInStrip && <MatchedActivity name={module.matchedActivityName} />}
        {ApplicationConfiguration.isVersionEnabled && (
          <View style={styles.version}>{props.recommended && <VersionTag module={module} />}</View>
        )}
        <KindLine name={module.getModuleTypeName().trim()} logo={module.moduleTypeImageUrl} />
      </View>
    </CardFrame>
  );
});

function navigateToModuleDetails({ moduleData, navigation, recommended, ...card }: ExploreModuleItemProps) {
  if (recommended) {
    RecommendationUtils.logEvent({
      action: 'clicked',
      viewSource: 'recommendation',
      itemType: 'module',
      itemId: moduleData.moduleId,
      category: card.category ?? null,
    }).catch(emptyFn);
  }
  card.onModuleItemClicked?.();
  moduleData.recommended = recommended;
  navigateToModuleDetailsView({
    moduleData,
    navigationProps: navigation,
    onModuleItemClose: card.onModuleItemClose,
    isJourneyMode: card.isJourneyMode,
    isFromAddSkill: card.isFromAddSkill,
    isFromSearch: card.isFromSearch,
    navigationCallBackFn(moduleId) {
      if (moduleId === moduleData.moduleId) markEnrolled(moduleData);
      card.updateModuleEnrollmentStatus?.(moduleId);
    },
  });
}

function MatchedActivity({ name }: { name?: string }) {
  return (
    <View style={styles.activity}>
      {!!name && (
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)}>
          <AppText type={TextType.SBOLD}>{texts().explore.activityText}</AppText> {name}
        </AppText>
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({ activity: { minHeight: 37 }, version: { minHeight: 20 } });
