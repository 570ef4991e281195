import { memo } from 'react';
import { View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import type { Program } from '@/models/skill/Program';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { scoreColorsOf } from './programRules';
import { tileStyles } from './tileStyles';

interface Props {
  program: Program;
  /** The organisation shows programme scores. */
  showsScore: boolean;
  horizontal?: boolean;
  onPress: (program: Program) => void;
}

export const ProgramCard = memo(function ProgramCard({ program, showsScore, horizontal, onPress }: Props) {
  const { name, skillCount, programScore } = program;
  const { conditionalSkillFull, conditionalSkillsFull } = texts().terms;
  const skills = skillCount === 1 ? conditionalSkillFull : conditionalSkillsFull;

  return (
    <View style={horizontal ? tileStyles.inRow : tileStyles.inGrid}>
      <AppTouchable
        testID={`program-card-${program.programId}`}
        style={tileStyles.face}
        onPress={() => onPress(program)}
      >
        <ThumbnailImage
          source={program.imageUrl ? program.posterImage : undefined}
          thumbnail={AppImages.placeholderImage}
          resizeMode="contain"
          backgroundColor={Theme.WHITE}
          style={outlines.programPicture}
        />
        <View style={[tileStyles.details, outlines.programDetails]}>
          <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)}>
            {name}
          </AppText>
          <View style={styles.foot}>
            {showsScore && programScore > 0 && <Score score={programScore} />}
            <AppText type={TextType.SNORMAL} style={tileStyles.fact}>
              {`${skillCount} ${skills}`}
            </AppText>
          </View>
        </View>
      </AppTouchable>
    </View>
  );
});

const RING_SIZE = 40;

function Score({ score }: { score: number }) {
  const label = texts().terms.programScore;
  const { ring, fill } = scoreColorsOf(score);
  return (
    <View style={styles.score}>
      <AppText type={TextType.SSEMIBOLD} style={styles.label}>
        {label}
      </AppText>
      <View style={[styles.ring, { backgroundColor: Theme[fill] }]}>
        <ProgressIndicator
          progress={score}
          size={RING_SIZE}
          thickness={1.5}
          filledColor={Theme[ring]}
          unfilledColor={Theme.WHITE}
          showProgressValue={false}
          showsTick={false}
          animated={false}
          accessibilityLabel={label}
        />
        <AppText aria-hidden type={TextType.SBOLD} allowFontScaling={false} style={styles.value}>
          {score}
        </AppText>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  foot: { marginTop: 'auto' },
  score: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
  ring: { alignItems: 'center', justifyContent: 'center', borderRadius: RING_SIZE / 2 },
  value: { position: 'absolute' },
});
