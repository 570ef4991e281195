import { StyleSheet } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { FlashcardPageMetaData } from '@/components/views/flashcards/FlashcardPage';

import { SlowZoom } from './SlowZoom';

interface Props {
  pageMetaData: FlashcardPageMetaData;
  isCurrentPage: boolean;
  onLoad: () => void;
}

export function FlashcardBackgroundImageView({ pageMetaData, isCurrentPage, onLoad }: Props) {
  const { consumableBackgroundUrl: uri, backgroundOpacity } = pageMetaData;
  if (!uri) return null;
  return (
    <SlowZoom
      isZooming={isCurrentPage}
      style={[StyleSheet.absoluteFill, { opacity: backgroundOpacity / 100 }]}
    >
      <Picture source={{ uri }} style={CommonStyles.flex} onLoad={onLoad} />
    </SlowZoom>
  );
}
