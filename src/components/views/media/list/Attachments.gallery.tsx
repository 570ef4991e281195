import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Specimen } from '@/components/gallery/Specimen';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { DocumentAPIURL } from '@/components/views/media/viewers/DocumentAPIURL';
import { buildSettings } from '@/core/state/buildSettings';

import { AttachmentList } from './AttachmentList';

const NAMES = [
  'Filter_Order.png',
  'Flushing_the_Filters.mp4',
  'Tank_Full_Signal.mp3',
  'Spare_Parts.pdf',
  'Report_Templates.zip',
];

function sample(name: string, index: number) {
  const attachmentId = 11 + index;
  const folder = `${buildSettings.SANDBOX_URL}/files/${attachmentId}`;
  const pageUrl = name.endsWith('.pdf') ? `${folder}/pages/1.png` : `${folder}/${name}`;
  return {
    attachmentId,
    fileUrl: `${folder}/${name}`,
    fileExtension: name.slice(-3),
    convertedPagesInfo: [{ pageUrl }],
    isDownloadable: index !== 2,
  };
}

export function AttachmentsGallery() {
  const navigation = useNavigation();
  const [attachments, setAttachments] = useState(() => NAMES.map(sample));
  const shown = { attachments, navigation, showDownload: true, containerStyle: CommonStyles.readingColumn };
  const editable = {
    ...shown,
    apiUrl: DocumentAPIURL.ASSIGNMENT,
    showDelete: true,
    onAttachmentDeleteSelected: (gone: object) => setAttachments(attachments.filter((each) => each !== gone)),
  };

  return (
    <>
      <Specimen title="The strip, without a page service">
        <AttachmentList {...shown} showOnlyPriority />
      </Specimen>
      <Specimen title="Thumbnails">
        <AttachmentList {...editable} renderAsThumbnail />
      </Specimen>
      <Specimen title="Rows">
        <AttachmentList {...editable} downloadIconSize={20} />
      </Specimen>
      <Specimen title="Strips of one: a sound, a document, a video as its icon">
        {[2, 3, 1].map((index) => (
          <AttachmentList
            key={index}
            {...shown}
            attachments={[sample(NAMES[index]!, index)]}
            showOnlyPriority
            renderAttachmentAsThumbnail
          />
        ))}
      </Specimen>
    </>
  );
}
