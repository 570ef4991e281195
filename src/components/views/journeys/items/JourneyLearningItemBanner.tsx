import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale, linesInLargeFont } from '@/components/text/fontScale';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { CardPicture } from '@/components/views/modules/cards/parts/CardPicture';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { getModuleStatus } from '@/models/journey/getModuleStatus';
import type { Journey } from '@/models/journey/Journey';
import { JourneyModule } from '@/models/journey/JourneyModule';
import { Module } from '@/models/module/Module';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { adaptiveBand } from './adaptiveBand';
import type { JourneyLearningItemRowProps } from './JourneyLearningItemRow';

interface Props extends Pick<JourneyLearningItemRowProps, 'item' | 'journey'> {
  isLocked: boolean;
}

/** The item's name and kind over its picture, which is darkened so that white can be read. */
export function JourneyLearningItemBanner({ item, journey, isLocked }: Props) {
  const moduleType = item.moduleType ?? 0;
  const kindColor = Module.getModuleBackgroundColorByType(moduleType);
  return (
    <View
      style={[
        styles.banner,
        journey && styles.inStandardJourney,
        getModuleStatus(item).isCompleted && styles.roomForToggle,
      ]}
    >
      <CardPicture
        address={item.moduleImageUrl ?? undefined}
        style={[StyleSheet.absoluteFill, styles.round]}
      />
      {journey ? (
        <View style={[StyleSheet.absoluteFill, styles.round, styles.shade]} />
      ) : (
        <LinearGradient {...adaptiveBand()} style={[StyleSheet.absoluteFill, styles.round]} />
      )}
      <View style={[styles.tags, fontScale() > 1 && styles.wrapped]}>
        <TagView
          text={Module.getModuleTypeText({ moduleType, moocCourseProviderName: providerOf(item) })}
          textType={TextType.XSSEMIBOLD}
          ctrStyle={[styles.tag, { backgroundColor: kindColor }]}
          textStyle={{ color: moduleType === ModuleTypes.LIVE ? Theme.WHITE : Theme.BLACK }}
        />
        {!!item.skillName && (
          <TagView
            text={item.skillName}
            textType={TextType.XSSEMIBOLD}
            ctrStyle={[styles.tag, styles.skill]}
            textStyle={styles.skillName}
          />
        )}
      </View>
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.white}>
        {item.name}
      </AppText>
      {journey && item instanceof JourneyModule && !isLocked && (
        <StatusLine module={item} journey={journey} />
      )}
    </View>
  );
}

const providerOf = (item: Props['item']) =>
  item instanceof JourneyModule ? item.moocCourseProviderName : undefined;

function StatusLine({ module, journey }: { module: JourneyModule; journey: Journey }) {
  const line = module.getJourneyModuleStatusText(true, journey.isDripJourney());
  if (!line.moduleStatus || getModuleStatus(module).isReopened) return null;
  return (
    <View style={styles.status}>
      {line.showTimeIcon && <Glyph name={AppImages.clock} size={13} color={Theme.WHITE} />}
      <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)} style={styles.white}>
        {line.moduleStatus}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  banner: { minHeight: Layout.MODULE_FIRST_ROW_HEIGHT, gap: 4, padding: 8 },
  inStandardJourney: { minHeight: Layout.STANDARD_JOURNEY_MODULE_FIRST_ROW_HEIGHT },
  roomForToggle: { paddingBottom: 20 },
  round: { borderRadius: 3, overflow: 'hidden' },
  shade: { backgroundColor: addAlphaToColor(Theme.BLACK, 0.7) },
  tags: { flexDirection: 'row', gap: 8, marginBottom: 2 },
  wrapped: { flexWrap: 'wrap' },
  tag: { flexShrink: 1, paddingVertical: 2, paddingHorizontal: 8 },
  skill: { backgroundColor: Theme.WHITE },
  skillName: { color: Theme.TEXTCOLOR },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  white: { flexShrink: 1, color: Theme.WHITE },
});
