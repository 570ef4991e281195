import type { ReactNode } from 'react';
import { View } from 'react-native';

import { moduleCardHeight, outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { CardPictureSource } from '@/components/views/modules/cards/cardPicture';

import { CardFrame, type CardFrameProps } from './CardFrame';
import { CardName } from './CardName';
import { CardPicture } from './CardPicture';

interface Props extends CardFrameProps {
  picture: CardPictureSource;
  /** It fills its column; in a row it has a width of its own. */
  inGrid?: boolean;
  /** At the foot, level with that of its neighbours. */
  footer?: ReactNode;
}

/** The upright card: the picture across its top, the name, and `children`. It grows with a large font. */
export function TallCard({ picture, inGrid, footer, children, ...frame }: Props) {
  return (
    <CardFrame {...frame} style={[inGrid ? styles.inGrid : styles.inRow, { minHeight: moduleCardHeight() }]}>
      <CardPicture {...picture} style={outlines.picture} />
      <View style={[styles.details, frame.progress === undefined && styles.withoutBar]}>
        <CardName module={frame.module} />
        {children}
        {!!footer && <View style={styles.footer}>{footer}</View>}
      </View>
    </CardFrame>
  );
}

const styles = AppStyleSheet.create({
  inRow: { ...outlines.place, ...outlines.sideways },
  inGrid: { ...outlines.gridPlace, flexGrow: 1 },
  details: { flexGrow: 1, gap: 4, paddingHorizontal: 12, paddingTop: 10, paddingBottom: 8 },
  withoutBar: { marginBottom: outlines.strip.height },
  footer: { marginTop: 'auto' },
});
