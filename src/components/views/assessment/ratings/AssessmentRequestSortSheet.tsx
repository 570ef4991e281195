import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppCheckBox } from '@/components/filters/AppCheckBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { RatingSheet } from '@/components/views/skills/rating/RatingSheet';
import { texts } from '@/language/texts';
import type { SortOrder } from '@/models/codes/sortKeys';
import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  ref: ModalRef;
  /** In force; none is the list's own order. */
  sort?: SortOrder;
  onApply: (sort?: SortOrder) => void;
}

export function AssessmentRequestSortSheet({ ref, sort, onApply }: Props) {
  const close = () => ref.current?.close();

  function apply(chosen?: SortOrder) {
    onApply(chosen);
    close();
  }

  return (
    <RatingSheet ref={ref} accessibilityLabel={texts().filter.sortTitle}>
      <SortChoice sort={sort} onApply={apply} onCancel={close} />
    </RatingSheet>
  );
}

/** Made anew each time that the sheet opens: a choice that wasn't applied is forgotten. */
function SortChoice({ sort, onApply, onCancel }: Omit<Props, 'ref'> & { onCancel: () => void }) {
  const [options, setOptions] = useState(() =>
    SkillAssessmentUtils.getDefaultSortingData().map((each) => ({ ...each, isSelected: each.key === sort })),
  );
  const { filter, notification, mySkills, common } = texts();

  return (
    <View style={styles.sheet}>
      <View style={styles.line}>
        <AppText role="heading" type={TextType.MBOLD}>
          {filter.sortTitle}
        </AppText>
        <AppTouchable style={styles.link} onPress={() => onApply()}>
          <AppText type={TextType.SEMIBOLD} style={styles.linkText}>
            {notification.clearAll}
          </AppText>
        </AppTouchable>
      </View>
      <AppText type={TextType.SSEMIBOLD} style={styles.heading}>
        {mySkills.sortByRequestdate}
      </AppText>
      <View role="radiogroup" aria-label={mySkills.sortByRequestdate}>
        {options.map((option) => (
          <AppCheckBox
            key={option.key}
            multiSelectOptionEnabled={false}
            isChecked={option.isSelected}
            leftText={option.sortOption}
            onPress={() => setOptions(SkillAssessmentUtils.toggleSortSelection(option, options))}
          />
        ))}
      </View>
      <View style={styles.line}>
        <AppTouchable style={styles.link} onPress={onCancel}>
          <AppText type={TextType.SEMIBOLD}>{common.cancelText}</AppText>
        </AppTouchable>
        <AppButton
          buttonNeutral
          title={filter.applyText}
          containerStyle={styles.apply}
          onPress={() => onApply(options.find(({ isSelected }) => isSelected)?.key)}
        />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  sheet: { gap: 8, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  linkText: { color: brandOn(Theme.WHITE) },
  heading: { color: Theme.NEUTRALCOLOR },
  apply: { minWidth: 100 },
});
