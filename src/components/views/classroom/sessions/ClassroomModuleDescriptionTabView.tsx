import { ScrollView, View } from 'react-native';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import type { FetchStatus } from '@/components/lists/useLoader';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { moment } from '@/core/base/dates';
import { objectsIn, parseObject } from '@/core/base/json';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { Batch } from '@/models/batch/Batch';
import {
  getAllBatchesParticipationLog,
  getSelectedBatchParticipationLog,
} from '@/models/batch/participationLog';
import type { Module } from '@/models/module/Module';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ActionButton } from './ActionButton';
import { AttendanceStatusBadge } from './AttendanceStatusBadge';
import { batchOffersOf } from './batchOffers';
import { BatchSessionList } from './BatchSessionList';
import { BatchVenueMap } from './BatchVenueMap';
import type { Venue } from './directionsUrl';
import { LabelledFact } from './LabelledFact';
import { periodText } from './periodText';
import type { Trainer } from './Trainer';
import { TrainerList } from './TrainerList';

interface Props {
  moduleData: Module;
  /** The module's, as far as they have been loaded. */
  batches: Batch[];
  batchesStatus: FetchStatus;
  batchInstructors: Trainer[];
  showBarcodeScanner: boolean;
  openQRCodeScanner: (sessionId: number) => void;
  navigateToChangeBatch: () => void;
  openAttachmentModal: () => void;
  unEnrollLearnerConfirmation: () => void;
  navigation: Navigator;
}

/** The learner's batch: when and where it is, its sessions and trainers, and the way out of it. */
export function ClassroomModuleDescriptionTabView({ moduleData: module, batches, ...props }: Props) {
  const { classroom, module: words } = texts();
  const { batchInfo } = module;
  if (!batchInfo?.batchMetaData) return <EmptyView isSVG />;

  const { batchId, batchName, batchStartDate, batchEndDate } = batchInfo;
  const batch = batches.find((each) => each.batchId === batchId);
  const logs = getAllBatchesParticipationLog(module.participationLog);
  const log = getSelectedBatchParticipationLog(logs, batchId);
  const hasSessions = !!batch && batch.iltBatchSessions.length > 0;
  const isCountedAsWhole = !!batch?.batchStartDate && !hasSessions && !moment(batch.batchStartDate).isAfter();
  const { canUnEnroll, canChangeBatch } = batchOffersOf(module);
  const hasAttachments = objectsIn(batchInfo.attachments).length > 0;

  return (
    <View style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <ScrollView contentContainerStyle={styles.page}>
        <Heading text={classroom.batchDetails} />
        <View style={styles.card}>
          <View style={styles.top}>
            <View style={CommonStyles.flex}>
              <LabelledFact label={classroom.batchNameLabel} value={batchName ?? ''} />
            </View>
            {isCountedAsWhole && <AttendanceStatusBadge attendanceStatus={log?.attendance} />}
          </View>
          <LabelledFact label={classroom.batchTime} value={periodText(batchStartDate, batchEndDate)} />
          <BatchVenueMap {...parseObject<Venue>(batchInfo.batchMetaData)} />
          {(canChangeBatch || hasAttachments) && (
            <View style={styles.actions}>
              {canChangeBatch && (
                <ActionButton title={words.changeBatchText} onPress={props.navigateToChangeBatch} />
              )}
              {hasAttachments && (
                <ActionButton title={words.viewAttachmentText} onPress={props.openAttachmentModal} />
              )}
            </View>
          )}
        </View>
        <DataFetchAndDisplayPattern
          {...props.batchesStatus}
          onRetry={() => void props.batchesStatus.reload()}
          showFetchingMessage={() => <ShimmerView style={styles.waiting} />}
          showEmptyData={() => null}
          showData={() =>
            hasSessions && (
              <>
                <Heading text={words.batchSessions} />
                <BatchSessionList
                  batch={batch}
                  participationLog={log}
                  showBarcodeScanner={props.showBarcodeScanner}
                  openQRCodeScanner={props.openQRCodeScanner}
                  navigation={props.navigation}
                />
              </>
            )
          }
        />
        {props.batchInstructors.length > 0 && <TrainerList trainers={props.batchInstructors} />}
      </ScrollView>
      {canUnEnroll && (
        <View style={styles.foot}>
          <ActionButton title={words.unEnroll} onPress={props.unEnrollLearnerConfirmation} />
        </View>
      )}
    </View>
  );
}

const Heading = ({ text }: { text: string }) => (
  <AppText role="heading" type={TextType.BOLD}>
    {text}
  </AppText>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { gap: 12, padding: 16 },
  card: {
    ...CommonStyles.shadowView,
    gap: 12,
    padding: 12,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  top: { flexDirection: 'row', gap: 8 },
  waiting: { height: 160, borderRadius: 5 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  foot: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 8 },
});
