import { useWindowDimensions } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { BACKDROP_COLOR } from '@/components/views/home/popups/popUpStyles';
import type { PageMessageTable } from '@/components/webpage/pageMessages';
import { WebPage } from '@/components/webpage/WebPage';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';

import { type Contest, contestPageMessage } from './contestService';

interface Props {
  ref: ModalRef;
  contests: Contest[];
  /** Only the cross reports: a contest closed in another way comes again. */
  onClose: (contestId: Contest['contestId']) => void;
}

const SHARE_OF_WINDOW = 1 / 1.3;

const messages: PageMessageTable = {
  'Contest-Listing-Request': (_, postToPage) => postToPage(contestPageMessage()),
};

/** Announces the first of the contests, with the contest application's own page. */
export function ContestAlertModal({ ref, contests: [contest], onClose }: Props) {
  const { width, height } = useWindowDimensions();
  if (!contest) return null;
  const title = texts().contest.announcement;

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={title}
      backButtonClose
      backdropPressToClose
      backdropColor={BACKDROP_COLOR}
      style={[styles.box, { width: width * SHARE_OF_WINDOW, height: height * SHARE_OF_WINDOW }]}
    >
      <CloseButton size={16} style={styles.close} onPress={() => onClose(contest.contestId)} />
      <WebPage
        url={`${ApplicationConfiguration.getContestWebUrl}#/contest-alert/${contest.contestId}`}
        title={title}
        viewportScale={1}
        scrollEnabled={false}
        messages={messages}
      />
    </AppModal>
  );
}

const styles = AppStyleSheet.create({
  box: { overflow: 'hidden' },
  close: { alignSelf: 'flex-end' },
});
