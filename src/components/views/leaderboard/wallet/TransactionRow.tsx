import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import { Module } from '@/models/module/Module';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Amount } from './Amount';
import type { WalletTransaction } from './fetchTransactions';

/** What a module has cost, or what completing it has brought. */
export const TransactionRow = memo(function TransactionRow({
  transaction,
}: {
  transaction: WalletTransaction;
}) {
  const { moduleName, moduleType, isComplete, rewardPoint, enrollmentCost } = transaction;
  const { common } = texts();
  const isCredit = Number(rewardPoint) > 0;
  const color = isCredit ? Theme.SUCCESS : Theme.ALERT;
  const typeName = Module.mapModuleTypeToModuleName(moduleType ?? 0);

  return (
    <View accessible style={styles.row}>
      <View style={[styles.symbol, { backgroundColor: color }]}>
        <Glyph
          name={isCredit ? AppImages.walletCredit : AppImages.walletDebit}
          color={whiteIfVisibleOn(color)}
        />
      </View>
      <View style={styles.module}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)}>
          {moduleName}
        </AppText>
        {!!typeName && (
          <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.type}>
            {typeName}
          </AppText>
        )}
      </View>
      <View style={styles.outcome}>
        <Amount
          // The mark keeps the minus in front in right-to-left languages.
          value={isCredit ? Number(rewardPoint) : enrollmentCost ? `\u200e-${enrollmentCost}` : 0}
          type={TextType.BOLD}
          color={color}
        />
        <TagView
          text={isComplete ? common.completedText : common.pending}
          ctrStyle={[styles.status, { backgroundColor: isComplete ? Theme.GREENBLUETWO : Theme.WARNING }]}
        />
      </View>
    </View>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Theme.GREY5,
  },
  symbol: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  module: { flex: 1, gap: 4 },
  type: { color: Theme.NEUTRALCOLOR },
  outcome: { alignItems: 'flex-end', gap: 4 },
  status: { alignSelf: 'flex-end', paddingVertical: 2 },
});
