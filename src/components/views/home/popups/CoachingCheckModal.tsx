import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { texts } from '@/language/texts';

import { BACKDROP_COLOR, popUpStyles } from './popUpStyles';

interface Props {
  ref: ModalRef;
  /** At every request to open, also while it is open. */
  onOpened?: () => void;
}

/** Keeps the learner from starting anything while the app looks for a coaching that is due. */
export function CoachingCheckModal({ ref, onOpened }: Props) {
  return (
    <AppModal
      ref={ref}
      accessibilityLabel={texts().common.fetchingView.loadingText}
      backdropColor={BACKDROP_COLOR}
      style={styles.box}
      onOpen={onOpened}
    >
      <AppLoader style={popUpStyles.loader} />
    </AppModal>
  );
}

const styles = AppStyleSheet.create({ box: { width: 96, height: 96 } });
