import { memo } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { Picture } from '@/components/images/Picture';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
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
import { CurrentTheme } from '@/theme/CurrentTheme';

import { enrolmentLabel } from './enrolmentLabel';
import { exploreCardSize } from './exploreCardSize';
import { CardFrame } from './parts/CardFrame';
import { CardName } from './parts/CardName';
import { CardPicture } from './parts/CardPicture';
import { CardTags, chip } from './parts/CardTags';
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
  } = props;
  const { width: windowWidth } = useWindowDimensions();
  const hasActivityName = !!props.canShowActivityName && buildSettings.HIDE_MATCHED_ACTIVITIES !== 'true';
  const label = canShowEnrolledLabel && enrolmentLabel(module);

  return (
    <CardFrame
      module={module}
      disabled={!isNavigationAllowed}
      style={exploreCardSize({ isInStrip, hasActivityName, hasSkillName, windowWidth, containerStyle })}
      button={props.isSelectionEnabled && <SelectionTag {...props} moduleId={module.moduleId} />}
      onPress={() => navigateToModuleDetails(props)}
    >
      <View style={styles.pictureArea}>
        <CardPicture address={module.moduleImageUrl} style={StyleSheet.absoluteFill} />
        {!!label && <TagView text={label} ctrStyle={styles.label} />}
        <PriceTag module={module} style={styles.price} />
      </View>
      <View style={styles.details}>
        <CardName module={module} />
        {hasSkillName && <CardTags module={module} skillOnly />}
        {hasActivityName && !isInStrip && <MatchedActivity name={module.matchedActivityName} />}
        {ApplicationConfiguration.isVersionEnabled && (
          <View style={styles.version}>{props.recommended && <VersionTag module={module} />}</View>
        )}
        <ModuleKind module={module} />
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
    navigationCallBackFn: card.updateModuleEnrollmentStatus,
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

function ModuleKind({ module }: { module: LearnerModule }) {
  const name = module.getModuleTypeName().trim();
  const uri = module.moduleTypeImageUrl;
  return (
    <View style={styles.kind}>
      {uri ? (
        <Picture source={{ uri }} resizeMode="contain" accessibilityLabel={name} style={styles.logo} />
      ) : (
        <AppText type={TextType.SBOLD} numberOfLines={linesInLargeFont(1)} style={styles.kindName}>
          {name}
        </AppText>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  pictureArea: { aspectRatio: Platform.OS === 'ios' ? 1.4 : 1.5, justifyContent: 'flex-end', padding: 8 },
  label: chip,
  price: { position: 'absolute', end: 8, bottom: -8 },
  details: { flexGrow: 1, gap: 8, paddingHorizontal: outlines.row.padding, paddingTop: 10 },
  activity: { minHeight: 37 },
  version: { minHeight: 20 },
  kind: {
    marginTop: 'auto',
    minHeight: 38,
    justifyContent: 'center',
    paddingVertical: 6,
    borderTopWidth: 1,
    borderTopColor: Theme.PALEGREY,
  },
  logo: { width: '100%', height: 25 },
  kindName: { textAlign: 'center', color: Theme.NEUTRALCOLOR },
});
