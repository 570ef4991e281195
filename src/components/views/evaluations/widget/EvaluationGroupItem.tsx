import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { BetaTag } from '@/components/labels/BetaTag';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { EvaluationGroup } from './evaluationGroups';

/** With the gap to the next one. */
export const CARD_PLACE = outlines.evaluation.width + 2 * outlines.place.margin;

interface Props {
  group: EvaluationGroup;
  onOpen: () => void;
}

/** One kind of thing that waits, and how many of them. */
export function EvaluationGroupItem({ group, onOpen }: Props) {
  const { evaluationCategory: category, evaluationType: type, isOJT, ojtType, isAssessment, count } = group;
  const is360 = type === EvaluationTypes.FEEDBACK_360_DEGREE;
  const color = EvaluationHelper.getEvaluationCategoryIconColor(category, type, isOJT, isAssessment);

  return (
    <AppTouchable
      style={[outlines.card, outlines.place, outlines.evaluation, CommonStyles.noOverflow]}
      onPress={onOpen}
    >
      <View style={[styles.picture, { backgroundColor: color }]}>
        <SvgImage
          source={EvaluationHelper.getEvaluationCategoryIcon(category, type, isOJT, isAssessment)}
          width={85}
          height={85}
          fill={Theme.WHITE}
        />
      </View>
      <TagView
        text={stringTemplateParser(texts().ojt.pendingCount, { count: count ?? '' })}
        ctrStyle={styles.count}
      />
      {isOJT && ApplicationConfiguration.ojtConfiguration.isBeta && <BetaTag containerStyle={styles.beta} />}
      <View style={styles.words}>
        <AppText type={TextType.BOLD} numberOfLines={linesInLargeFont(2)}>
          {EvaluationHelper.getEvaluationCategoryText(category, type, isOJT, ojtType, isAssessment)}
        </AppText>
        {/* The whole card is one button: a second one inside would only be read out twice. */}
        <View style={styles.action}>
          <AppText type={TextType.SEMIBOLD} style={styles.actionText}>
            {EvaluationHelper.getButtonText(is360, isOJT, ojtType, isAssessment, type)}
          </AppText>
          <Glyph name={AppImages.rightArrowSVG} size={14} directionSense color={actionColor} />
        </View>
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const actionColor = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  picture: { ...outlines.evaluationPicture, alignItems: 'center', justifyContent: 'center' },
  count: { position: 'absolute', top: 8, end: 8, maxWidth: 120 },
  beta: { position: 'absolute', top: 8, start: 8 },
  words: { flexGrow: 1, justifyContent: 'space-between', gap: 8, padding: 12 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  actionText: { flexShrink: 1, color: actionColor },
});
