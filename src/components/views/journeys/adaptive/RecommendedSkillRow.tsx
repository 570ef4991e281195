import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import type { NextSkill } from '@/components/views/journeys/JourneyApi';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { JourneyPathConnector } from '@/components/views/journeys/path/JourneyPathConnector';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { InfoSheetButton } from './InfoSheetButton';
import { SKILL_GRADIENT } from './skillGradient';

interface Props {
  skill: NextSkill;
  /** From 1. */
  number: number;
  onStart: () => void;
}

const SIZE = Layout.SKILL_DROPLET_SIZE;

/** A skill that the journey recommends next, as a drop that hangs on the path. */
export function RecommendedSkillRow({ skill, number, onStart }: Props) {
  const { adaptiveJourney, common } = texts();
  const title = adaptiveJourney.recommendedSkill;
  const turn = isRTL() ? -Layout.SKILL_DROPLET_ROTATE : Layout.SKILL_DROPLET_ROTATE;
  return (
    <View style={CommonStyles.flexRow}>
      <JourneyPathConnector markAt={GAP + SIZE / 2} stubAt={GAP + SIZE / 2} />
      <View style={styles.row}>
        <View style={styles.place}>
          <View style={[styles.droplet, { transform: [{ rotate: `${turn}deg` }] }]}>
            {skill.skillImageUrl && (
              <Picture
                source={{ uri: skill.skillImageUrl }}
                style={[
                  StyleSheet.absoluteFill,
                  { transform: [{ rotate: `${-turn}deg` }, { scale: Math.SQRT2 }] },
                ]}
              />
            )}
            <LinearGradient {...SKILL_GRADIENT} style={StyleSheet.absoluteFill} />
          </View>
          <AppText
            type={TextType.SSEMIBOLD}
            numberOfLines={2}
            maxFontSizeMultiplier={1.2}
            style={styles.name}
          >
            {skill.skillName}
          </AppText>
          <AppButton
            buttonNeutral
            title={common.start}
            aria-label={`${common.start}, ${skill.skillName}`}
            textType={TextType.SSEMIBOLD}
            textStyle={{ color: Theme.JOURNEY_SKILL_2 }}
            containerStyle={styles.start}
            onPress={onStart}
          />
        </View>
        <View style={styles.words}>
          <View style={styles.tag}>
            <AppText type={TextType.XSBOLD} maxFontSizeMultiplier={1.3} style={styles.tagText}>
              {`${title} ${number}`}
            </AppText>
          </View>
          <InfoSheetButton text={adaptiveJourney.recommendedSkillDescription} />
        </View>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;
const GAP = Layout.MODULE_ROW_MARGIN_TOP_NOT_FIRST_ITEM;

const styles = AppStyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: GAP, paddingBottom: 12 },
  place: {
    // The turned square reaches so far beyond its place.
    marginStart: 22,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
  },
  // Its one sharp corner points to the path.
  droplet: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderRadius: SIZE / 2,
    borderBottomStartRadius: 3,
  },
  name: { textAlign: 'center', color: Theme.WHITE },
  start: {
    minHeight: 28,
    minWidth: 64,
    paddingHorizontal: 12,
    paddingVertical: 2,
    backgroundColor: Theme.WHITE,
  },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  tag: {
    flexShrink: 1,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: Theme.JOURNEY_4,
  },
  tagText: { color: whiteIfVisibleOn(Theme.JOURNEY_4) },
});
