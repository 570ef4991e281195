import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { JourneySkill } from '@/components/views/journeys/JourneyApi';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { texts } from '@/language/texts';
import { convertHoursToLearningHoursCompleted as inHours } from '@/models/journey/journeyDurations';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  skill: JourneySkill;
  onPress: (skill: JourneySkill) => void;
}

/** A skill of the journey, with the learner's score and hours. */
export const AdaptiveJourneySkillCard = memo(function AdaptiveJourneySkillCard({ skill, onPress }: Props) {
  return (
    <AppTouchable style={styles.card} onPress={() => onPress(skill)}>
      <ThumbnailImage
        source={skill.imageUrl ? { uri: skill.imageUrl } : AppImages.placeholderImage}
        thumbnail={AppImages.placeholderImage}
        style={styles.picture}
      />
      <View style={styles.details}>
        <View style={styles.head}>
          <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)} style={CommonStyles.flex}>
            {skill.name}
          </AppText>
          <Glyph name={AppImages.rightArrowSVG} size={14} directionSense />
        </View>
        <View style={styles.figures}>
          <Score skill={skill} />
          <Hours skill={skill} />
        </View>
      </View>
    </AppTouchable>
  );
});

function Score({
  skill: { currentSkillScore: score = 0, initialSkillScore: start = 0 },
}: Pick<Props, 'skill'>) {
  const change = score - start;
  const color = change < 0 ? Theme.ALERT : bandColorOf(score);
  return (
    <View style={styles.figure}>
      <AppText type={TextType.XSNORMAL} style={styles.label}>
        {texts().adaptiveJourney.skillScore}
      </AppText>
      <View style={styles.score}>
        <AppText type={TextType.LBOLD}>{Math.round(score)}</AppText>
        {Math.abs(change) >= 1 && (
          <>
            <View style={[styles.triangle, { borderBottomColor: color }, change < 0 && styles.falling]} />
            <AppText type={TextType.SBOLD} style={{ color }}>
              {Math.abs(Math.round(change))}
            </AppText>
          </>
        )}
      </View>
      {Math.abs(change) >= 1 && (
        <AppText type={TextType.XXSNORMAL} style={styles.label}>
          Compared to start
        </AppText>
      )}
    </View>
  );
}

function Hours({
  skill: { completedLearningHours: done, targetLearningHours: target },
}: Pick<Props, 'skill'>) {
  const share = target > 0 ? Math.min(done / target, 1) : 0;
  const color = bandColorOf(100 * share);
  return (
    <View style={styles.figure}>
      <AppText type={TextType.XSNORMAL} style={styles.label}>
        {texts().adaptiveJourney.learningHours}
      </AppText>
      <AppText type={TextType.SNORMAL}>
        <AppText type={TextType.SBOLD}>{String(inHours(done)).trim()}</AppText>
        {` / ${String(inHours(target)).trim()}`}
      </AppText>
      <View style={[styles.track, { backgroundColor: addAlphaToColor(color, 0.2) }]}>
        <View
          style={[styles.fill, { width: BAR * share, backgroundColor: color }, share > 0.9 && styles.fullEnd]}
        />
      </View>
    </View>
  );
}

/** Of a value from 0 to 100. */
function bandColorOf(value: number) {
  if (value <= 35) return Theme.ALERT;
  return value > 70 ? Theme.SUCCESS : Theme.WARNING;
}

const { Theme } = CurrentTheme;
const BAR = 60;
const HEIGHT = Layout.EXPLORE_MORE_SKILL_ITEM_HEIGHT;

const styles = AppStyleSheet.create({
  card: {
    ...outlines.card,
    minHeight: HEIGHT,
    flexDirection: 'row',
    marginHorizontal: 16,
    marginBottom: Layout.EXPLORE_MORE_SKILL_ITEM_SEPARATOR,
    overflow: 'hidden',
    borderRadius: 6,
  },
  picture: { width: 100 },
  details: { flex: 1, gap: 8, padding: 12 },
  head: { flexDirection: 'row', gap: 8 },
  figures: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  figure: { flex: 1, gap: 2 },
  label: { color: Theme.NEUTRALCOLOR },
  score: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  triangle: {
    borderStartWidth: 4,
    borderEndWidth: 4,
    borderBottomWidth: 7,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
  },
  falling: { transform: [{ rotate: '180deg' }] },
  track: { width: BAR, height: 4, justifyContent: 'center', marginTop: 4 },
  fill: { height: 6, borderEndEndRadius: 2, borderStartEndRadius: 2 },
  fullEnd: { borderEndEndRadius: 5, borderStartEndRadius: 5 },
});
