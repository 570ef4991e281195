import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AssessmentState } from '@/models/codes/skillCodes';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { MySkillRowProps } from './MySkillRowProps';
import { isCalculating } from './skillCardRules';

interface Props {
  row: MySkillRowProps;
  text: string;
  disabled: boolean;
  /** A press waits for the server. */
  isBusy?: boolean;
  /** Without it the link is only to be read. */
  onPress?: () => void;
  /** A gold mark before the text: somebody else has to act. */
  warning?: { label: string; onPress?: () => void };
}

const AROUND_LINK = { top: 8, bottom: 8 };
const AROUND_MARK = { top: 14, bottom: 14, left: 14, right: 14 };

/** The way to a skill's assessment, or why there is none just now. */
export function AssessmentLink({ row, text, disabled, isBusy, onPress, warning }: Props) {
  const { rowData: skill, checkEvaluationAvailability, navigateToEvaluationWebView } = row;
  const isAwaiting = skill.status === AssessmentState.AWAITING;

  return (
    <View style={styles.line}>
      {warning && <Mark color={Theme.GOLD2} {...warning} />}
      <AppTouchable
        touchableNeutral
        disabled={disabled || isBusy || !onPress}
        aria-label={text}
        aria-busy={isBusy}
        hitSlop={AROUND_LINK}
        style={styles.link}
        onPress={onPress}
      >
        <AppText
          type={TextType.SSEMIBOLD}
          numberOfLines={linesInLargeFont(2)}
          style={disabled ? styles.disabledText : styles.linkText}
        >
          {text}
        </AppText>
      </AppTouchable>
      {!checkEvaluationAvailability(skill.assessmentType) && (
        <Mark
          color={Theme.HYPERLINK}
          label={texts().mySkills.hackerEarthNotSupported}
          onPress={isAwaiting ? undefined : () => navigateToEvaluationWebView(skill)}
        />
      )}
      {(isBusy || isCalculating(skill)) && (
        <ActivityIndicator aria-hidden size="small" color={Theme.SUCCESS} />
      )}
    </View>
  );
}

function Mark({ color, label, onPress }: { color: string; label: string; onPress?: () => void }) {
  const glyph = <Glyph name={AppImages.exclamationMarkSVG} size={16} color={color} />;
  if (!onPress) return glyph;
  return (
    <AppTouchable borderLessRipple aria-label={label} hitSlop={AROUND_MARK} onPress={onPress}>
      {glyph}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  link: { flexShrink: 1, minHeight: 28, justifyContent: 'center' },
  linkText: { color: Theme.HYPERLINK, textDecorationLine: 'underline' },
  disabledText: { color: Theme.GREY14 },
});
