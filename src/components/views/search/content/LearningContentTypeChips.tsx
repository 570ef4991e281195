import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LearningContentType } from './searchServiceTypes';

interface Props {
  moduleCount: number;
  artifactCount: number;
  /** Without one, both are shown. */
  chosen?: LearningContentType;
  onChoose: (type: LearningContentType) => void;
}

/** How many of each kind were found. A press leaves that kind alone in the list. */
export function LearningContentTypeChips({ moduleCount, artifactCount, chosen, onChoose }: Props) {
  const { terms } = texts();
  const chips = [
    { type: LearningContentType.Module, term: terms.modules, count: moduleCount },
    { type: LearningContentType.Artifact, term: terms.artefacts, count: artifactCount },
  ];

  return (
    <View style={styles.row}>
      {chips.map(({ type, term, count }) => {
        const isOn = count > 0 && (chosen ?? type) === type;
        return (
          <AppTouchable
            key={type}
            touchableNeutral
            testID={`${type}Selected`}
            role="checkbox"
            aria-checked={isOn}
            disabled={count === 0}
            hitSlop={hitSlopFor(TOUCH_TARGET, CHIP_HEIGHT)}
            style={[styles.chip, isOn && styles.on]}
            onPress={() => onChoose(type)}
          >
            {isOn && <Glyph name={AppImages.tickSVG2} size={14} color={brandOn(Theme.BACKGROUNDCOLOR)} />}
            <AppText
              type={TextType.SSEMIBOLD}
              numberOfLines={1}
              style={[styles.title, isOn && styles.titleOn]}
            >
              {`${term} (${count})`}
            </AppText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

const { Theme } = CurrentTheme;
const CHIP_HEIGHT = 32;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 15, paddingTop: 12, paddingBottom: 8 },
  chip: {
    flexShrink: 1,
    minHeight: CHIP_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 50,
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.12),
  },
  on: { backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.12) },
  title: { flexShrink: 1, color: Theme.MYSKILLGREY },
  titleOn: { color: brandOn(Theme.BACKGROUNDCOLOR) },
});
