import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import type { DateValue } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  months: DateValue[];
  selected: number;
  onChoose: (index: number) => void;
}

const HEIGHT = 32;

/** The month whose transactions are shown. */
export function MonthPicker({ months, selected, onChoose }: Props) {
  const list = useRef<ModalHandle>(null);
  const options = months.map((month) => ({ display: DateUtils.formatDate(month, 'MMMM YYYY') }));
  const { wallet, common } = texts();
  return (
    <>
      <AppTouchable
        touchableNeutral
        testID="month"
        hitSlop={hitSlopFor(HEIGHT)}
        style={styles.chip}
        onPress={() => list.current?.open()}
      >
        <AppText type={TextType.SMEDIUM} numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.label}>
          {options[selected]?.display}
        </AppText>
        <Glyph name={AppImages.downArrowSVG} size={16} color={Theme.TEXTCOLORFIVE} />
      </AppTouchable>
      <DropDownModal
        modalRef={list}
        data={options}
        activeIndex={selected}
        accessibilityLabel={wallet.selectMonth}
        backdropColor={Theme.BLACK}
        backdropContent={
          <View style={styles.backdrop}>
            <AppText style={styles.backdropText}>{common.dropdownSelectAnyone}</AppText>
          </View>
        }
        onItemSelect={(_, index) => {
          list.current?.close();
          onChoose(index);
        }}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  chip: {
    height: HEIGHT,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Theme.GREY5,
    borderRadius: HEIGHT / 2,
    backgroundColor: Theme.WHITE,
  },
  label: { flexShrink: 1 },
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 64 },
  backdropText: { color: Theme.WHITE },
});
