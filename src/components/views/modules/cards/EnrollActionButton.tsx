import { AppButton, type AppButtonProps, ButtonTypes } from '@/components/buttons/AppButton';
import { TextType } from '@/components/text/AppText';
import { Partners } from '@/core/tables/partners';
import { texts } from '@/language/texts';
import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import type { Module } from '@/models/module/Module';

import { useClassRunning } from './liveStatus';

interface Props extends Pick<AppButtonProps, 'textType' | 'textStyle' | 'containerStyle' | 'showSpinner'> {
  /** The module's `moocPartnerId`. */
  partnerId: number;
  enrollStatus: (typeof EnrollmentStatus)[keyof typeof EnrollmentStatus];
  clickMethod?: () => void;
  moduleData?: Module & { isLiveNow?: boolean };
  buttonType?: AppButtonProps['type'];
}

interface Face {
  title: string;
  disabled?: boolean;
}

/** Names the learner's next step with a module: to enrol, to wait, or to open it. */
export function EnrollActionButton(props: Props) {
  const { clickMethod, buttonType = ButtonTypes.SUCCESS, textStyle, containerStyle } = props;
  const isClassRunning = useClassRunning(props.moduleData);
  return (
    <AppButton
      {...faceOf(props, isClassRunning)}
      buttonNeutral
      type={buttonType}
      textType={props.textType ?? TextType.BOLD}
      textStyle={textStyle}
      containerStyle={containerStyle}
      showSpinner={props.showSpinner}
      onPress={() => clickMethod?.()}
    />
  );
}

function faceOf({ enrollStatus, partnerId, moduleData }: Props, isClassRunning: boolean): Face {
  const { activity, artifact, module: words } = texts();
  const isUdemy = partnerId === Partners.UDEMY;
  switch (enrollStatus) {
    case EnrollmentStatus.NOT_ENROLLED:
      return { title: isUdemy ? activity.goToUdemy : words.enrollNow };
    case EnrollmentStatus.ENROLLING_ON_SERVER:
      return { title: isUdemy ? artifact.pleaseWait : words.enrollingText, disabled: true };
    case EnrollmentStatus.ENROLLING_TO_NEW_SKILL:
      return { title: isUdemy ? artifact.pleaseWait : activity.holdOn, disabled: true };
    case EnrollmentStatus.COMPLETED:
      return enrolledFace(moduleData, isClassRunning);
  }
}

function enrolledFace(module: Props['moduleData'], isClassRunning: boolean): Face {
  const { buzz, video, module: words } = texts();
  if (!module?.isLiveModule()) return { title: words.learnNow };
  const isRunning = module.isLiveNow || isClassRunning;
  // It stays a draft until it has been held.
  if (!isRunning && module.isDraft()) return { title: words.scheduled, disabled: true };

  const disabled = module.isNotAllowedToOpenModule();
  if (isRunning || module.isExternalProvider) return { title: words.learnNow, disabled };
  if (module.isSessionRecordingAvailable()) return { title: video.watchRecording, disabled };
  // The class is over: without a recording there is nothing to view.
  return { title: buzz.viewText, disabled: disabled || !module.hasRecording() };
}
