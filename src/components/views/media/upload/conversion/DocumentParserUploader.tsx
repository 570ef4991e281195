import { useEffect, useRef, useState } from 'react';

import { AppText, TextType } from '@/components/text/AppText';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { UploadedFileRow } from '../UploadedFileRow';
import { UploadPanel } from '../UploadPanel';
import { DocumentUploadState } from './conversionRules';
import {
  type ConversionOptions,
  type ConversionProgress,
  DocumentConversion,
  NO_PROGRESS,
} from './DocumentConversion';

interface Props extends ConversionOptions {
  isIntendedTouch?: (isIntended: true) => void;
}

const { UPLOADING, CONVERTING, PROCESS_COMPLETE, UPLOAD_ERROR } = DocumentUploadState;

const isUnderWay = (state: DocumentUploadState) => state === UPLOADING || state === CONVERTING;

/** Uploads one document and follows its conversion into pages. The owner removes it after either report. */
export function DocumentParserUploader({ isIntendedTouch, ...options }: Props) {
  const [progress, setProgress] = useState(NO_PROGRESS);
  const conversion = useRef<DocumentConversion>(undefined);
  const latestOptions = useLatestCallback(() => options);
  const { state, isCancelling } = progress;
  const { activity, fileUpload, module } = texts();

  useEffect(() => {
    const started = new DocumentConversion(latestOptions, setProgress);
    conversion.current = started;
    return () => started.close();
  }, [latestOptions]);

  const noteTouch = () => isIntendedTouch?.(true);
  function press(action: 'cancel' | 'proceed') {
    noteTouch();
    conversion.current?.[action]();
  }

  return (
    <UploadPanel
      title={activity.quiz.areYouSure}
      onTouchStart={noteTouch}
      cancel={{
        title: isCancelling ? fileUpload.cancellingText : module.cancelText,
        disabled: state === CONVERTING || state === PROCESS_COMPLETE,
        onPress: () => press('cancel'),
      }}
      confirm={{
        title: isUnderWay(state) ? fileUpload.uploadingText : fileUpload.uploadText,
        disabled: isUnderWay(state) || state === PROCESS_COMPLETE,
        onPress: () => press('proceed'),
      }}
    >
      <Status {...progress} />
    </UploadPanel>
  );
}

function Status({ state, percent, isCancelling, file }: ConversionProgress) {
  const { errorUploadingFile, fileUploadedSuccessfully } = texts().fileUpload;
  const { ALERT, SUCCESS } = CurrentTheme.Theme;
  if (state === PROCESS_COMPLETE) return <Verdict text={fileUploadedSuccessfully} color={SUCCESS} />;
  if (state === UPLOAD_ERROR && !isCancelling) return <Verdict text={errorUploadingFile} color={ALERT} />;
  return (
    file && <UploadedFileRow fileName={file.fileName} percent={isUnderWay(state) ? percent : undefined} />
  );
}

function Verdict({ text, color }: { text: string; color: string }) {
  return (
    <AppText type={TextType.SEMIBOLD} style={{ color }}>
      {text}
    </AppText>
  );
}
