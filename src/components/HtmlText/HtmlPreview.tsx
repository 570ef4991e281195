import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutRectangle, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { HtmlBlocksView } from './HtmlBlocksView';
import { HtmlParagraph } from './HtmlParagraph';
import type { Preview } from './previewOf';

interface Props {
  preview: Preview;
  lines: number;
  /** Drawn below, if the lines don't show everything. */
  more: ReactNode;
  onCutChange?: (isCut: boolean) => void;
}

/** The first lines as one native text, which ends in "…" by itself. */
export function HtmlPreview({ preview, lines, more, onCutChange }: Props) {
  const { runs, firstBlock, hidesSomething } = preview;
  const [shown, setShown] = useState<LayoutRectangle>();
  const [whole, setWhole] = useState<LayoutRectangle & { of: Preview }>();

  // A text doesn't tell whether it was cut. In doubt, an unseen copy without the limit stays until its height is known.
  const isInDoubt = Boolean(more || onCutChange) && !hidesSomething && runs.length > 0;
  const isMeasured = whole?.of === preview && whole.width === shown?.width;
  const overflows = isInDoubt && shown && whole && whole.height > shown.height + 1;
  const isCut = hidesSomething || Boolean(overflows);

  const isKnown = !isInDoubt || isMeasured;
  useEffect(() => {
    if (isKnown) onCutChange?.(isCut);
  }, [isKnown, isCut, onCutChange]);

  return (
    <>
      {firstBlock && <HtmlBlocksView blocks={[firstBlock]} />}
      {runs.length > 0 && (
        <HtmlParagraph
          runs={runs}
          numberOfLines={lines}
          onLayout={({ nativeEvent }) => setShown(nativeEvent.layout)}
        />
      )}
      {isInDoubt && !isMeasured && (
        <View aria-hidden style={styles.unseen}>
          <HtmlParagraph
            runs={runs}
            onLayout={({ nativeEvent }) => setWhole({ ...nativeEvent.layout, of: preview })}
          />
        </View>
      )}
      {isCut && more}
    </>
  );
}

const styles = AppStyleSheet.create({
  unseen: { position: 'absolute', top: 0, start: 0, end: 0, opacity: 0, pointerEvents: 'none' },
});
