import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Trainer } from './Trainer';

/** Who teaches the batch; closed at first. */
export function TrainerList({ trainers }: { trainers: Trainer[] }) {
  const [isOpen, setIsOpen] = useState(false);

  function toggle() {
    LayoutAnimation.easeInEaseOut();
    setIsOpen(!isOpen);
  }

  return (
    <View style={styles.card}>
      <AppTouchable aria-expanded={isOpen} style={styles.header} onPress={toggle}>
        <AppText type={TextType.BOLD} style={CommonStyles.flex}>
          {texts().module.trainerText}
        </AppText>
        <Glyph name={isOpen ? AppImages.upArrowSVG : AppImages.downArrowSVG} size={16} />
      </AppTouchable>
      {isOpen && (
        <View style={styles.list}>
          {trainers.map((trainer, index) => (
            <TrainerRow key={index} {...trainer} />
          ))}
        </View>
      )}
    </View>
  );
}

const TrainerRow = ({ userFullName, profilePic, metadata_0: profileLine }: Trainer) => (
  <View accessible style={styles.row}>
    <ProfileAvatar name={userFullName} profileImage={profilePic} size={50} />
    <View style={CommonStyles.flex}>
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(1)}>
        {userFullName}
      </AppText>
      {!!profileLine && (
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(1)} style={styles.profile}>
          {profileLine}
        </AppText>
      )}
    </View>
  </View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { ...CommonStyles.shadowView, borderRadius: 5, backgroundColor: Theme.WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderRadius: 5,
    overflow: 'hidden',
  },
  list: { gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  profile: { color: Theme.NEUTRALCOLOR },
});
