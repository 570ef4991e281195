import { Platform } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

/** Modules and artifacts stand side by side, so their parts must line up. */
export const exploreCardStyles = AppStyleSheet.create({
  pictureArea: { aspectRatio: Platform.OS === 'ios' ? 1.4 : 1.5, justifyContent: 'flex-end', padding: 8 },
  price: { position: 'absolute', end: 8, bottom: -8 },
  details: { flexGrow: 1, gap: 8, paddingHorizontal: outlines.row.padding, paddingTop: 10 },
});
