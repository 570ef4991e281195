import { useRef, useState } from 'react';

import { AppButton } from '@/components/buttons/AppButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { Specimen } from '@/components/gallery/Specimen';
import { AppText, TextType } from '@/components/text/AppText';
import type { PickedMedia } from '@/platform/pickers/DevicePickers';
import { AppImages } from '@/theme/AppImages';

import { AttachmentOptionsSheet, type AttachmentOptionsSheetHandle } from './picker/AttachmentOptionsSheet';
import { FilePicker, type FilePickerHandle, type FilePickerProps } from './picker/FilePicker';
import { InlineAudioRecorder } from './recorder/InlineAudioRecorder';
import { DocumentParserUploader } from './upload/conversion/DocumentParserUploader';
import { FileUploadSheet } from './upload/FileUploadSheet';
import { PANEL_WIDTH } from './upload/UploadPanel';

const EVERY_SOURCE = { showMultipleOptions: true, hideVideo: false, hideAudio: false };

export function UploadsGallery() {
  return (
    <>
      <Specimen title="FilePicker, then the upload (sign in first: the files are really sent)">
        <PickAndUpload title="Any file" {...EVERY_SOURCE} isUploadRestrictionEnabled />
        <PickAndUpload title="PDF or DOCX only" allowedFileTypes={['pdf', 'docx']} />
        <PickAndUpload title="A recording" opens="openAudioRecordingModal" hideAudio={false} />
        <PickAndUpload title="To the video service" useVideoService />
      </Specimen>
      <Specimen title="AttachmentOptionsSheet">
        <CommentOptions />
      </Specimen>
      <Specimen title="InlineAudioRecorder">
        <VoiceMessage />
      </Specimen>
      <Specimen title="DocumentParserUploader">
        <Conversion />
      </Specimen>
    </>
  );
}

interface PickAndUploadProps extends Omit<FilePickerProps, 'ref'> {
  title: string;
  opens?: keyof FilePickerHandle;
  useVideoService?: boolean;
}

function PickAndUpload({ title, opens = 'openPicker', useVideoService, ...choices }: PickAndUploadProps) {
  const picker = useRef<FilePickerHandle>(null);
  const [file, setFile] = useState<PickedMedia>();
  const [report, setReport] = useState('');

  function end(text: string) {
    setFile(undefined);
    setReport(text);
  }

  return (
    <>
      <AppButton buttonNeutral title={title} onPress={() => picker.current?.[opens]()} />
      <Report text={report} />
      <FilePicker
        ref={picker}
        {...choices}
        onFileStatusChange={(result) => (result.error ? end('Nothing was picked') : setFile(result.response))}
      />
      <FileUploadSheet
        fileResponse={file}
        useVideoService={useVideoService}
        onUploadComplete={() => end(`Uploaded ${file?.fileName}`)}
        onUploadCancel={() => end('Not uploaded')}
      />
    </>
  );
}

function CommentOptions() {
  const sheet = useRef<AttachmentOptionsSheetHandle>(null);
  const [report, setReport] = useState('');
  const options = [
    { name: 'Files', icon: AppImages.attachmentSVG, count: 2 },
    { name: 'Gallery', icon: AppImages.photoThumbnailSVG },
    { name: 'Camera', icon: AppImages.cameraSVG },
  ].map((option) => ({ ...option, onPress: () => setReport(`Chose ${option.name}`) }));

  return (
    <>
      <AppButton buttonNeutral title="Attach to a comment" onPress={() => sheet.current?.openModal()} />
      <Report text={report} />
      <AttachmentOptionsSheet
        ref={sheet}
        options={options}
        allowedFileTypes={['pdf', 'docx', 'png']}
        isUploadRestrictionEnabled
      />
    </>
  );
}

function VoiceMessage() {
  const [isRecording, setIsRecording] = useState(false);
  const [report, setReport] = useState('');

  function stopRecording(path: string | undefined, isUpload: boolean) {
    setIsRecording(false);
    if (!path) setReport('Nothing was recorded');
    else setReport(isUpload ? 'The message is to be sent' : 'The message was discarded');
  }

  if (isRecording) return <InlineAudioRecorder isRecording stopRecording={stopRecording} />;
  return (
    <>
      <AppButton buttonNeutral title="Voice message" onPress={() => setIsRecording(true)} />
      <Report text={report} />
    </>
  );
}

function Conversion() {
  const [isOpen, setIsOpen] = useState(false);
  const [report, setReport] = useState('');

  function end(text: string) {
    setIsOpen(false);
    setReport(text);
  }

  return (
    <>
      <AppButton buttonNeutral title="Convert a document" onPress={() => setIsOpen(true)} />
      <Report text={report} />
      <ModalBox
        isOpen={isOpen}
        position="bottom"
        backdropPressToClose={false}
        style={{ maxWidth: PANEL_WIDTH }}
        onClosed={() => setIsOpen(false)}
      >
        <DocumentParserUploader
          onProcessAborted={() => end('Not converted')}
          onProcessComplete={(result) =>
            end(
              'error' in result
                ? 'No document was picked'
                : `Converted into ${result.processedFileConfig.convertedPagesInfo.length} pages`,
            )
          }
        />
      </ModalBox>
    </>
  );
}

function Report({ text }: { text: string }) {
  return text ? <AppText type={TextType.SNORMAL}>{text}</AppText> : null;
}
