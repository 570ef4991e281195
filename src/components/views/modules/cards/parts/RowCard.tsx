import type { ReactNode } from 'react';
import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import type { CardPictureSource } from '@/components/views/modules/cards/cardPicture';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CardFrame, type CardFrameProps } from './CardFrame';
import { CardName } from './CardName';
import { CardPicture } from './CardPicture';

interface RowCardProps extends CardFrameProps {
  picture: CardPictureSource;
  /** At most two `CornerButton`s, after the name. */
  buttons?: ReactNode[];
  /** A sign between the name and the buttons. */
  mark?: ReactNode;
  /** Below a line, across the whole card. */
  footer?: ReactNode;
  /** Covers the whole card. */
  overlay?: ReactNode;
}

/** A card across a list: the picture at its start, and beside it the name with `children` below. */
export function RowCard({ picture, buttons = [], mark, footer, overlay, children, ...frame }: RowCardProps) {
  const shown = buttons.filter(Boolean);
  const besideButtons = [undefined, styles.besideOne, styles.besideTwo][shown.length];
  const corner = shown.length > 0 && <View style={styles.corner}>{shown}</View>;
  return (
    <CardFrame {...frame} style={outlines.place} button={corner}>
      <View style={styles.body}>
        <CardPicture {...picture} style={styles.picture} />
        <View style={styles.details}>
          {mark ? (
            <View style={[styles.heading, besideButtons]}>
              <CardName module={frame.module} />
              {mark}
            </View>
          ) : (
            <CardName module={frame.module} style={besideButtons} />
          )}
          {children}
        </View>
      </View>
      {!!footer && <View style={styles.footer}>{footer}</View>}
      {overlay}
    </CardFrame>
  );
}

const PADDING = 12;

const styles = AppStyleSheet.create({
  body: { flexGrow: 1, flexDirection: 'row', minHeight: 80 },
  picture: { width: 80 },
  details: { flex: 1, gap: 8, padding: PADDING },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  besideOne: { marginEnd: TOUCH_TARGET - PADDING },
  besideTwo: { marginEnd: 2 * TOUCH_TARGET - PADDING },
  corner: { position: 'absolute', top: 0, end: 0, flexDirection: 'row' },
  footer: {
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: PADDING,
    borderTopWidth: AppStyleSheet.hairlineWidth,
    borderTopColor: CurrentTheme.Theme.PALEGREY,
  },
});
