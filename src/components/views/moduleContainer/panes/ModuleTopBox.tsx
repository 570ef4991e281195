import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { ModuleVersionPicker } from '@/components/views/moduleDetails/versions/ModuleVersionPicker';
import { showsVersions } from '@/components/views/moduleDetails/versions/showsVersions';
import { useOfflinePicture } from '@/components/views/modules/cards/useOfflinePicture';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { totalPointsOf } from '@/models/module/totalPointsOf';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HEADER_HEIGHT } from './ActivityContainerHeader';
import type { ActivityListProps } from './ActivityListProps';
import { factsOf, versionsOf } from './listRules';
import { OldVersionNotice } from './OldVersionNotice';

const ASPECT_RATIO = 1.8;
/** Of its usual height, where the window is wider than high. */
const LANDSCAPE_SHARE = 0.3;

/** The module's picture, with its name, version and size. It grows with a large font. */
export function ModuleTopBox({ list }: { list: ActivityListProps }) {
  const { moduleData, activityCollection, uniqueLanguageForActivities = [] } = list;
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { address } = useOfflinePicture({ address: list.moduleImageUrl ?? undefined });
  const versions = versionsOf(moduleData);
  const points = totalPointsOf(moduleData.moduleCompletionPoints);
  const minHeight =
    (width > height ? width * LANDSCAPE_SHARE : Math.min(width, READING_WIDTH)) / ASPECT_RATIO;
  const color = address ? Theme.WHITE : Theme.TEXTCOLOR;

  return (
    <>
      <View style={[styles.box, { paddingTop: top + HEADER_HEIGHT }, address ? { minHeight } : null]}>
        {address ? (
          <ThumbnailImage
            source={{ uri: address }}
            resizeMode="cover"
            // Under white words, until the picture has come, and when none does.
            backgroundColor={Theme.NEUTRALCOLOR}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        <View>
          {address ? <LinearGradient colors={SHADE} locations={[0, 0.55, 1]} style={styles.shade} /> : null}
          <View style={[CommonStyles.readingColumn, styles.words]}>
            <AppText
              role="heading"
              type={TextType.LBOLD}
              numberOfLines={linesInLargeFont(2)}
              style={[styles.name, { color }]}
            >
              {moduleData.name}
            </AppText>
            {versions && showsVersions(moduleData) && (
              <ModuleVersionPicker
                versionData={versions.oldestFirst}
                currentVersion={versions.current}
                enableDropdown={versions.oldestFirst.length > 1}
                enabledState
                ctrStyle={styles.version}
                onSelect={({ moduleId }) => list.onVersionSelect?.(moduleId)}
              />
            )}
            <View style={styles.facts}>
              {factsOf(moduleData, activityCollection.length, uniqueLanguageForActivities.length).map(
                ({ glyph, text }) => (
                  <View key={glyph} style={styles.fact}>
                    <Glyph name={glyph} size={14} color={color} />
                    <AppText type={TextType.SSEMIBOLD} style={[styles.factText, { color }]}>
                      {text}
                    </AppText>
                  </View>
                ),
              )}
              {points > 0 && (
                <AppTouchable
                  touchableNeutral
                  hitSlop={hitSlopFor(100, 16)}
                  style={styles.fact}
                  onPress={() => list.moduleCompletionModalRef?.current?.open()}
                >
                  <AppText type={TextType.SBOLD} style={[styles.factText, { color }]}>
                    {stringTemplateParser(texts().module.pointsEarnedText, { points })}
                  </AppText>
                  <Glyph name={AppImages.rightArrowSVG} size={12} color={color} directionSense />
                </AppTouchable>
              )}
            </View>
          </View>
        </View>
      </View>
      {versions?.isOlder && <OldVersionNotice />}
    </>
  );
}

const { Theme } = CurrentTheme;
const SHADE = [
  addAlphaToColor(Theme.BLACK, 0.01),
  addAlphaToColor(Theme.BLACK, 0.78),
  addAlphaToColor(Theme.BLACK, 0.95),
] as const;

const styles = AppStyleSheet.create({
  box: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: Theme.WHITE },
  // It begins above the words, however many lines they take: the picture may be white.
  shade: { ...StyleSheet.absoluteFill, top: -80 },
  words: { gap: 4, paddingHorizontal: 16, paddingBottom: 20 },
  name: { textAlign: 'center' },
  version: { alignSelf: 'center', marginVertical: 4 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16, rowGap: 4 },
  fact: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  factText: { flexShrink: 1 },
});
