import { useWindowDimensions, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { WalletHighlights } from '@/models/wallet/learningWallet';
import { AppImages } from '@/theme/AppImages';
import { readableOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Amount } from './Amount';

interface Props {
  /** Missing while it is on its way. */
  highlights?: WalletHighlights;
  /** Only where the learner may pay in. */
  onRecharge?: () => void;
}

/** What is in the wallet, and all that was ever spent. */
export function BalancePanel({ highlights, onRecharge }: Props) {
  const { wallet } = texts();
  const minHeight = useWindowDimensions().height / 4;
  return (
    <View style={styles.place}>
      <View style={[styles.panel, { minHeight }]}>
        <Glyph name={AppImages.walletBalance} size={96} color={onPanel} style={styles.glyph} />
        <AppText type={TextType.NORMAL} style={styles.label}>
          {wallet.walletBalance}
        </AppText>
        {highlights ? (
          <Amount value={highlights.closingBalance} type={TextType.XXLBOLD} color={onPanel} size={24} />
        ) : (
          <ShimmerView width={70} style={styles.balance} />
        )}
        {onRecharge && (
          <AppButton
            buttonNeutral
            title={wallet.rechargeText}
            textType={TextType.SEMIBOLD}
            containerStyle={styles.button}
            textStyle={styles.buttonText}
            onPress={onRecharge}
          />
        )}
      </View>
      <View accessible style={styles.spent}>
        <Glyph name={AppImages.walletBalance} size={18} color={onSpent} />
        <AppText type={TextType.SSEMIBOLD} style={styles.spentText}>
          {wallet.totalWalletSpend}
        </AppText>
        {highlights ? (
          <Amount value={highlights.debit ?? 0} type={TextType.BOLD} color={onSpent} />
        ) : (
          <ShimmerView width={50} />
        )}
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;
const onPanel = readableOn(Theme.ACCENTCOLOR);
const onSpent = whiteIfVisibleOn(Theme.ALERT);

/** The lower part of the tag hangs over the panel's edge. */
const OVERHANG = 18;

const styles = AppStyleSheet.create({
  place: { padding: 16, paddingBottom: 8 },
  panel: {
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    paddingBottom: OVERHANG + 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Theme.ACCENTCOLOR,
  },
  glyph: { position: 'absolute', end: 16, top: 24, opacity: 0.22 },
  label: { color: onPanel, opacity: 0.85 },
  balance: { height: 32 },
  button: { marginTop: 8, borderRadius: 21, backgroundColor: Theme.WHITE },
  buttonText: { color: readableOn(Theme.WHITE) },
  spent: {
    ...CommonStyles.shadowView,
    alignSelf: 'center',
    maxWidth: '92%',
    minHeight: 2 * OVERHANG,
    marginTop: -OVERHANG,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: Theme.WHITE,
    borderRadius: OVERHANG,
    backgroundColor: Theme.ALERT,
  },
  spentText: { flexShrink: 1, color: onSpent },
});
