import { AppAlert } from '@/components/dialogs/AppAlert';
import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';

import { pollAnswer } from './channel/classMessages';
import type { Announcement, Outgoing } from './channel/ClassState';

interface Answers {
  send: (outgoing: Outgoing) => void;
  closeChat: () => void;
}

/** Tells or asks the learner what the class's other people have sent. */
export function announceToLearner(announcement: Announcement, { send, closeChat }: Answers) {
  const { liveClass, common } = texts();
  const { alert } = liveClass;

  switch (announcement.kind) {
    case 'poll': {
      const { question, identifier, source } = announcement;
      const answer = (isYes: boolean) => send({ message: pollAnswer(identifier, isYes), to: source });
      return AppAlert.show({
        title: alert.quickPoll,
        message: question,
        positiveText: common.yesText,
        onPositive: () => answer(true),
        neutralText: common.noText,
        onNeutral: () => answer(false),
      });
    }
    case 'askedToSpeak':
      return void showNotice({
        text: alert.instructorWantToSpeak,
        color: 'HEADERCOLOR',
        duration: 'short',
      });
    case 'askedToStop':
      return void showNotice({ text: alert.instructorWantsStopSpeaking, color: 'ALERT', duration: 'short' });
    case 'cannotSpeak':
      return void showNotice({ text: alert.cameraPermission, color: 'ALERT' });
    case 'chatBlocked':
      return AppAlert.show({
        title: common.infoText,
        message: alert.instructorBlockedMessage,
        neutralText: common.fineText,
        onNeutral: closeChat,
      });
    case 'chatUnblocked':
      return AppAlert.show({
        title: common.infoText,
        message: alert.instuctorUnBlocked,
        neutralText: common.gotcha,
        onNeutral: closeChat,
      });
  }
}

interface ClassAlert {
  title?: string;
  message: string;
  onOk: () => void;
}

/** One of the alerts about the class itself, which all end in "Ok". */
export function tellAboutClass({ title, message, onOk }: ClassAlert) {
  AppAlert.show({
    title: title ?? liveModuleTerm(),
    message,
    positiveText: texts().common.okayText,
    onPositive: onOk,
  });
}

export const liveModuleTerm = () => texts().terms.liveModule;
