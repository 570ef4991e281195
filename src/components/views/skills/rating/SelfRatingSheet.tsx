import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { SkillService } from '@/components/views/skills/SkillService';
import { texts } from '@/language/texts';
import type { CompetencyLevel } from '@/models/skill/Skill';
import { visibleOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import { RatingSheet } from './RatingSheet';
import { SkillLevelSlider } from './SkillLevelSlider';
import { SkillRatingStyles as shared } from './SkillRatingStyles';
import { useSkillAssessment } from './useSkillAssessment';

interface Props {
  ref: Ref<ModalHandle>;
  image?: IllustrationKey;
  headingText?: string;
  infoText?: string;
  warningText?: string;
  primaryButtonText?: string;
  secondaryButtonText?: string;
  themeColor?: string;
  /** Not in the self-rating form, whose button saves. */
  onPressPrimaryButton?: () => void;
  onPressSecondaryButton?: () => void;
  onClosed?: () => void;

  isSelfRating?: boolean;
  skill?: { skillId: number; name?: string | null };
  competencyLevels?: readonly CompetencyLevel[];
  /** The server has taken the rating, and the sheet is closing. */
  onSaveSelfRating?: () => void;
}

/** Asks for the learner's own level in a skill and saves it; or just asks a question, with two buttons. */
export function SelfRatingSheet({
  ref,
  image,
  headingText,
  infoText,
  warningText,
  primaryButtonText,
  secondaryButtonText,
  themeColor = Theme.PRIMARYCOLOR,
  onPressPrimaryButton,
  onPressSecondaryButton,
  onClosed,
  isSelfRating = false,
  skill,
  competencyLevels = [],
  onSaveSelfRating,
}: Props) {
  const sheet = useRef<ModalHandle>(null);
  const { onSaveUserSelfAssessment } = useSkillAssessment();
  const [level, setLevel] = useState(0);
  const [isSaving, setSaving] = useState(false);
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: () => sheet.current?.close(),
  }));

  async function save() {
    if (!skill) return;
    const { skillId } = skill;
    setSaving(true);
    try {
      await onSaveUserSelfAssessment([{ competencyLevel: level, skillId }], async (signal) => {
        const skills = await SkillService.getSkillsForLearners(signal);
        return skills.some((each) => each.skillId === skillId && each.competencyLevel === level);
      });
    } catch {
      // The learner has been told, and can send the same level again.
      return setSaving(false);
    }
    sheet.current?.close();
    onSaveSelfRating?.();
  }

  function forget() {
    setLevel(0);
    setSaving(false);
    onClosed?.();
  }

  const lacksLevel = isSelfRating && level === 0;
  return (
    <RatingSheet ref={sheet} isHeld={isSaving} accessibilityLabel={headingText} onClosed={forget}>
      <View
        style={[shared.commonPadding, isSelfRating ? shared.headingContainer2 : shared.headingContainer1]}
      >
        {image && <IllustrationRenderer source={image} width={32} height={32} />}
        <AppText role="heading" type={TextType.MBOLD} style={styles.heading}>
          {headingText}
        </AppText>
        {isSelfRating && <AppText style={styles.hint}>{texts().mySkills.rateYourSkill}</AppText>}
      </View>
      <View style={shared.seperatorView} />

      <View style={[styles.body, isSaving && styles.untouchable]}>
        {isSelfRating && (
          <SkillLevelSlider
            name={skill?.name}
            numSections={competencyLevels.length}
            competencyLevels={competencyLevels}
            isShadow={false}
            saveSelfRating={setLevel}
          />
        )}
        {!!infoText && <AppText style={styles.paragraph}>{infoText}</AppText>}
        {!!warningText && <AppText style={styles.paragraph}>{warningText}</AppText>}
      </View>

      <AppButton
        buttonNeutral
        testID="rating-sheet-primary"
        title={primaryButtonText}
        disabled={lacksLevel}
        showSpinner={isSaving}
        containerStyle={[
          shared.primaryButtonStyles,
          { backgroundColor: lacksLevel ? Theme.PALEGREYTHREE : themeColor },
        ]}
        textStyle={{ color: lacksLevel ? Theme.PALEGREYFOUR : whiteIfVisibleOn(themeColor) }}
        onPress={() => (isSelfRating ? void save() : onPressPrimaryButton?.())}
      />
      <AppButton
        buttonNeutral
        title={secondaryButtonText}
        disabled={isSaving}
        containerStyle={shared.secondaryButtonstyles}
        textStyle={{ color: isSaving ? Theme.PALEGREYFOUR : visibleOn(Theme.WHITE, themeColor) }}
        onPress={() => onPressSecondaryButton?.()}
      />
    </RatingSheet>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  heading: { flexShrink: 1 },
  hint: { color: Theme.NEUTRALCOLOR },
  body: { paddingVertical: 8 },
  untouchable: { pointerEvents: 'none' },
  paragraph: { marginVertical: 12, marginHorizontal: 20 },
});
