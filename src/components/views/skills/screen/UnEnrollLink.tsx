import { useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { unEnrollFromSkill } from './leaveSkill';

interface Props {
  skillId: number;
  userSkillRoleName: string;
  onUnEnrolled: () => void;
}

/** Lets the learner drop a skill of their own choice. */
export function UnEnrollLink({ skillId, userSkillRoleName, onUnEnrolled }: Props) {
  const [isBusy, setIsBusy] = useState(false);
  const { common, module } = texts();

  // A double tap asks twice. A second request would fail, and call a success a failure.
  const isSent = useRef(false);
  async function unEnroll() {
    if (isSent.current) return;
    isSent.current = true;
    setIsBusy(true);
    try {
      await unEnrollFromSkill(skillId, userSkillRoleName);
      onUnEnrolled();
    } catch {
      isSent.current = false;
      showNotice({ text: common.alert.somethingWentWrong, color: 'ALERT' });
    }
    setIsBusy(false);
  }

  const confirm = () =>
    AppAlert.show({
      title: common.confirmationText,
      message: module.alert.unEnrollFromSkill,
      positiveText: common.yesText,
      negativeText: common.noText,
      onPositive: () => void unEnroll(),
    });

  return (
    <AppTouchable
      disabled={isBusy}
      aria-label={module.unEnrollFromtheSkill}
      aria-busy={isBusy}
      style={styles.link}
      onPress={confirm}
    >
      <AppText type={TextType.SSEMIBOLD} numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.text}>
        {module.unEnrollFromtheSkill}
      </AppText>
      {isBusy && <ActivityIndicator aria-hidden color={WHITE} />}
    </AppTouchable>
  );
}

const { WHITE } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  link: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
  text: { flexShrink: 1, color: WHITE, textDecorationLine: 'underline' },
});
