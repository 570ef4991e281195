import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { LoadingState } from '@/components/lists/LoadingState';
import { PagedList } from '@/components/lists/PagedList';
import { OrientationHelper } from '@/components/screen/OrientationHelper';
import { StackPage } from '@/components/screen/StackPage';
import { EMPTY_VIEW_FONT_ICON_SIZE } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { RechargeAmountModal } from '@/components/views/moduleDetails/enrolment/RechargeAmountModal';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BalancePanel } from './BalancePanel';
import { MonthPicker } from './MonthPicker';
import { TransactionRow } from './TransactionRow';
import { TransactionsPlaceholder } from './TransactionsPlaceholder';
import { useWallet } from './useWallet';

/** The learning wallet: its balance, what went in and out month by month, and the way to pay in. */
export function MyWalletView({ navigation }: ScreenProps<'MyWalletView'>) {
  const { highlights, months, selected, choose, transactions, refresh } = useWallet();
  const recharge = useRef<ModalHandle>(null);
  const canRecharge = AppConfig.getAppUser()?.getLearningWalletConfig.selfRechargeAllowed === true;
  const { wallet } = texts();

  useEffect(() => {
    OrientationHelper.lockToOrientation(OrientationHelper.OrientationStates.PORTRAIT);
    return () => OrientationHelper.unlockOrientations();
  }, []);

  const isWaiting = highlights.loadingState === LoadingState.FETCHING;
  const page = () => (
    <PagedList
      data={isWaiting ? [] : (transactions.data ?? [])}
      renderItem={(transaction) => <TransactionRow transaction={transaction} />}
      onRefresh={isWaiting ? undefined : refresh}
      ListHeaderComponent={
        <>
          <BalancePanel
            highlights={highlights.data}
            onRecharge={canRecharge ? () => recharge.current?.open() : undefined}
          />
          <View style={styles.section}>
            <AppText role="heading" type={TextType.BOLD} style={styles.title}>
              {wallet.walletTransactionsText}
            </AppText>
            {months.length > 0 && <MonthPicker months={months} selected={selected} onChoose={choose} />}
          </View>
        </>
      }
      ListEmptyComponent={
        <DataFetchAndDisplayPattern
          loadingState={isWaiting ? LoadingState.FETCHING : transactions.loadingState}
          failure={transactions.failure}
          onRetry={() => void transactions.restart()}
          showFetchingMessage={() => <TransactionsPlaceholder />}
          showEmptyData={() => <NoTransactions />}
          showData={() => null}
        />
      }
    />
  );

  return (
    <StackPage style={styles.page}>
      <DataFetchAndDisplayPattern
        loadingState={highlights.loadingState}
        failure={highlights.failure}
        onRetry={() => {
          void highlights.restart();
          void transactions.restart();
        }}
        showFetchingMessage={page}
        showData={page}
      />
      {canRecharge && (
        <RechargeAmountModal ref={recharge} navigation={navigation} onGoBack={() => void refresh()} />
      )}
    </StackPage>
  );
}

const NoTransactions = () => (
  <EmptyView
    fontIcon
    icon={AppImages.walletBalance}
    size={EMPTY_VIEW_FONT_ICON_SIZE}
    tintColor={Theme.TEXTCOLOR}
    // The text breaks in the middle of its sentence.
    text={texts().wallet.emptyView.noTransactionFound.replace('\n', ' ')}
    ctrStyle={styles.empty}
  />
);

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  page: { backgroundColor: Theme.WHITE },
  section: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: { flexShrink: 1 },
  empty: { paddingVertical: 32, backgroundColor: Theme.WHITE },
});
