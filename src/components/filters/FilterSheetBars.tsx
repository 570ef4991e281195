/*
 * Draws the bars of the filter sheet: a header with the count and a button that clears, and a
 * footer with the buttons that cancel and apply. Neither bar holds state; counts and flags come in
 * as props, and each press goes straight back to the owner through a callback.
 */
import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppLoader } from '@/components/motion/AppLoader';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FilterMark } from './FilterMark';

interface HeaderProps {
  count: number;
  /**
   * Kept apart from the count, so the owner can block clearing even while options are selected.
   */
  canClear: boolean;
  onClear: () => void;
}

export function FilterSheetHeader({ count, canClear, onClear }: HeaderProps) {
  // One colour for both the mark and the title, so the two change together as soon as the count
  // rises above 0.
  const color = count > 0 ? brandOn(Theme.WHITE) : Theme.BLACK;
  return (
    <View style={[styles.bar, styles.header]}>
      <FilterMark count={count} color={color} />
      <AppText role="heading" type={TextType.MSEMIBOLD} numberOfLines={1} style={[styles.title, { color }]}>
        {texts().filter.filters}
      </AppText>
      <AppButton
        buttonNeutral
        title={texts().notification.clearAll}
        disabled={!canClear}
        containerStyle={styles.textButton}
        textStyle={{ color: canClear ? Theme.BLACK : Theme.LIGHTGREY2 }}
        onPress={onClear}
      />
    </View>
  );
}

interface FooterProps {
  /**
   * Adds the loader at the start of the bar; the buttons don't depend on it.
   */
  isBusy: boolean;
  onCancel: () => void;
  onApply: () => void;
}

export function FilterSheetFooter({ isBusy, onCancel, onApply }: FooterProps) {
  return (
    <View style={[styles.bar, styles.footer]}>
      {isBusy && (
        <AppLoader
          size="small"
          text={texts().common.alert.updatingInProgress}
          textType={TextType.SNORMAL}
          style={styles.loader}
          textStyle={styles.loaderText}
        />
      )}
      <AppButton
        buttonNeutral
        title={texts().common.cancelText}
        containerStyle={styles.textButton}
        textStyle={styles.cancelText}
        onPress={onCancel}
      />
      <AppButton
        buttonNeutral
        title={texts().filter.applyText}
        textType={TextType.SEMIBOLD}
        containerStyle={styles.apply}
        onPress={onApply}
      />
    </View>
  );
}

/**
 * The components above read this only when they render, by which time the module has loaded. The
 * style sheet below reads it while loading, so this line has to stay above it.
 */
const { Theme } = CurrentTheme;

/**
 * The title's flex pushes the clear button to the end of the header; the footer aligns its content
 * to the end instead, as its loader comes and goes.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderColor: Theme.PALEGREY,
  },
  header: { paddingEnd: 4, borderBottomWidth: 1 },
  footer: { justifyContent: 'flex-end', borderTopWidth: 1 },
  title: { flex: 1 },
  textButton: { minHeight: TOUCH_TARGET, paddingHorizontal: 12, backgroundColor: Theme.TRANSPARENT },
  cancelText: { color: Theme.BLACK },
  apply: { minWidth: 100, minHeight: 35, paddingHorizontal: 12 },
  loader: { flexDirection: 'row', justifyContent: 'flex-start', gap: 8, backgroundColor: Theme.TRANSPARENT },
  loaderText: { flexShrink: 1, margin: 0 },
});
