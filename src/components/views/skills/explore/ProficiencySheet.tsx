import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { ExplorableSkill } from '@/models/skill/ExplorableSkill';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface PagesProps {
  skills: ExplorableSkill[];
  onLevelChange: (skill: ExplorableSkill, level: number) => void;
  onConfirm: () => void;
}

/** Walks through the skills that are about to be added, and asks for a level in each. */
export function ProficiencySheet(props: PagesProps & { isOpen: boolean; onClosed: () => void }) {
  const box = useRef<ModalHandle>(null);
  return (
    <ModalBox
      ref={box}
      isOpen={props.isOpen}
      backdropPressToClose={false}
      accessibilityLabel={texts().explore.changeProficiencyText}
      style={styles.box}
      onClosed={props.onClosed}
    >
      <AppStatusBar androidBgColor={Theme.NEUTRALCOLOR} />
      <Pages {...props} />
      <CloseButton style={styles.close} onPress={() => box.current?.close()} />
    </ModalBox>
  );
}

function Pages({ skills, onLevelChange, onConfirm }: PagesProps) {
  const [index, setIndex] = useState(0);
  const skill = skills[index];
  if (!skill) return null;

  const { explore, common } = texts();
  const turn = (by: number) => setIndex((index + by + skills.length) % skills.length);
  const arrow = (by: number, label: string) =>
    skills.length > 1 && (
      <AppTouchable
        borderLessRipple
        aria-label={label}
        style={CommonStyles.topBarButtonContainer}
        onPress={() => turn(by)}
      >
        <Glyph name={by < 0 ? AppImages.backiOSSVG : AppImages.rightArrowSVG} directionSense />
      </AppTouchable>
    );

  return (
    <>
      <AppText role="heading" type={TextType.MBOLD} style={styles.heading}>
        {explore.changeProficiencyText}
      </AppText>
      <ScrollView contentContainerStyle={styles.page}>
        <AppText type={TextType.BOLD} numberOfLines={2} aria-live="polite" style={styles.name}>
          {`${index + 1}. ${skill.name}`}
        </AppText>
        <AppText type={TextType.SNORMAL}>{explore.selectProficiencyText}</AppText>
        <Levels skill={skill} onLevelChange={onLevelChange} />
      </ScrollView>
      <View style={styles.foot}>
        {arrow(-1, common.previous)}
        <AppButton
          buttonNeutral
          type={ButtonTypes.SUCCESS}
          title={common.proceedText}
          textType={TextType.BOLD}
          containerStyle={styles.proceed}
          onPress={() => askToProceed(skill, onConfirm)}
        />
        {arrow(1, common.next)}
      </View>
    </>
  );
}

function Levels({ skill, onLevelChange }: { skill: ExplorableSkill } & Pick<PagesProps, 'onLevelChange'>) {
  return (
    <View role="radiogroup">
      {skill.getCompetencyLevels().map(({ level, levelName }) => {
        const isChosen = level === skill.getCurrentCompetencyLevel();
        return (
          <AppTouchable
            key={level}
            role="radio"
            aria-checked={isChosen}
            style={[styles.level, isChosen && styles.chosenLevel]}
            onPress={() => onLevelChange(skill, level)}
          >
            <Glyph
              name={isChosen ? AppImages.radioSelectedSVG : AppImages.radioUnSelectedSVG}
              size={20}
              color={isChosen ? brandOn(Theme.WHITE) : Theme.NEUTRALCOLOR}
            />
            <AppText style={CommonStyles.flex}>{levelName}</AppText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

function askToProceed(skill: ExplorableSkill, onConfirm: () => void) {
  const { explore, common } = texts();
  const levelName = skill.getCompetencyLevels()[0]?.levelName ?? skill.getCurrentCompetencyLevel();
  AppAlert.show({
    title: common.proceedText,
    message: stringTemplateParser(explore.proceedProficiencyText, { levelName }),
    positiveText: common.yesText,
    onPositive: onConfirm,
    negativeText: common.noText,
  });
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { width: '80%', maxWidth: 420, minHeight: '60%', borderRadius: 10 },
  close: { position: 'absolute', top: 4, end: 4 },
  heading: { paddingTop: 16, paddingBottom: 12, paddingStart: 16, paddingEnd: TOUCH_TARGET + 4 },
  page: { gap: 8, paddingHorizontal: 16 },
  name: { color: brandOn(Theme.WHITE) },
  level: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  chosenLevel: { backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.04) },
  foot: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 16, paddingHorizontal: 8 },
  proceed: { width: 165, flexShrink: 1 },
});
