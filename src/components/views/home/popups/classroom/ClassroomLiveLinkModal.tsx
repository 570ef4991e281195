import { useRef, useState } from 'react';

import { AppButton } from '@/components/buttons/AppButton';
import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppLoader } from '@/components/motion/AppLoader';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { BACKDROP_COLOR, popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { useLater } from '@/components/views/home/popups/useLater';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';

import { findMeeting, type Meeting } from './findMeeting';

interface Props {
  ref: ModalRef;
  sessionId: string;
  onClose: () => void;
}

const TIME_TO_READ_MS = 2000;
const TIME_TO_CLOSE_MS = 1500;

/** Takes a learner who has followed a classroom session's link on to its conference tool. */
export function ClassroomLiveLinkModal({ ref, sessionId, onClose }: Props) {
  const [state, setState] = useState<Meeting['state']>();
  const hasBegun = useRef(false);
  const later = useLater();
  const text = state ? messageOf(state) : texts().classroom.fetchingConferenceToolDetails;

  async function begin() {
    if (hasBegun.current) return;
    hasBegun.current = true;
    void LocalStorage.deleteItem(LocalStorage.keys.keyClassroomLiveSessionId);
    const meeting = await findMeeting(sessionId);
    setState(meeting.state);
    if (meeting.state !== 'REDIRECTING') return;
    later(TIME_TO_READ_MS, onClose);
    later(TIME_TO_READ_MS + TIME_TO_CLOSE_MS, () => handOver(meeting.address));
  }

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={text}
      backdropColor={BACKDROP_COLOR}
      style={[popUpStyles.smallBox, styles.box]}
      onOpen={begin}
    >
      {state ? (
        <AppText
          role="alert"
          type={TextType.MNORMAL}
          numberOfLines={linesInLargeFont(3)}
          style={popUpStyles.centred}
        >
          {text}
        </AppText>
      ) : (
        <AppLoader text={text} style={popUpStyles.loader} />
      )}
      {state && state !== 'REDIRECTING' && (
        <AppButton buttonNeutral title={texts().common.okayText} onPress={() => onClose()} />
      )}
    </AppModal>
  );
}

function messageOf(state: Meeting['state']) {
  const { classroom, common } = texts();
  return {
    REDIRECTING: classroom.redirectionToConferenceTool,
    NO_ACCESS: classroom.invalidSessionAccess,
    NOT_STARTED: classroom.sessionNotStarted,
    FAILED: common.alert.somethingWentWrong,
  }[state];
}

async function handOver(address: string) {
  // The pop-up is gone by now.
  if (!(await openLink(address))) showNotice({ text: messageOf('FAILED'), color: 'ALERT' });
}

const styles = AppStyleSheet.create({ box: { minHeight: 150, justifyContent: 'center' } });
