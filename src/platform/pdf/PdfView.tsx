import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import { toFileUri } from '@/platform/files/fileUri';

import type { PdfViewProps } from './PdfViewProps';

/** A document as wide as its room. Its pages scroll, and two fingers enlarge them. */
export const PdfView = ({ path, onError }: PdfViewProps) => (
  <Pdf source={{ uri: toFileUri(path) }} trustAllCerts={false} style={styles.document} onError={onError} />
);

const styles = StyleSheet.create({ document: { flex: 1 } });
