import { use } from 'react';
import { ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { lineHeightFor } from '@/components/text/textTypes';
import { dirProps, isRTL } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Block, ListBlock } from './htmlBlocks';
import { HtmlLook } from './HtmlLook';
import { HtmlParagraph } from './HtmlParagraph';
import { HtmlPicture } from './HtmlPicture';
import { htmlShades } from './htmlShades';
import { HtmlTable } from './HtmlTable';
import { useBodyText } from './useBodyText';

interface Props {
  blocks: Block[];
  /** Inside a list or a table, blocks stand closer. */
  tight?: boolean;
}

/** Blocks, one below the other. There is no space above the first or below the last. */
export function HtmlBlocksView({ blocks, tight }: Props) {
  return blocks.map((block, index) => {
    const gap = gapBetween(blocks[index - 1], block);
    return (
      <View key={index} {...dirProps(block.direction, { marginTop: tight ? Math.min(gap, 4) : gap })}>
        <BlockView block={block} />
      </View>
    );
  });
}

/** A heading belongs to what follows it, and a list to the words that lead to it. */
function gapBetween(previous: Block | undefined, block: Block) {
  if (!previous) return 0;
  if (previous.role === 'heading') return block.kind === 'text' || block.kind === 'list' ? 4 : 8;
  if (block.role === 'heading') return 16;
  return block.kind === 'list' ? 8 : 12;
}

function BlockView({ block }: { block: Block }) {
  const { renderPicture, renderFrame } = use(HtmlLook);

  switch (block.kind) {
    case 'text':
      if (block.role !== 'preformatted') return <HtmlParagraph {...block} />;
      return (
        <View {...dirProps('ltr', styles.listing)}>
          <ScrollView horizontal contentContainerStyle={styles.listingText}>
            <HtmlParagraph {...block} direction="ltr" />
          </ScrollView>
        </View>
      );
    case 'list':
      return <List {...block} />;
    case 'quote':
      return (
        <View style={styles.quote}>
          <HtmlBlocksView blocks={block.blocks} />
        </View>
      );
    case 'table':
      return <HtmlTable {...block} renderBlocks={(blocks) => <HtmlBlocksView blocks={blocks} tight />} />;
    case 'picture':
      return renderPicture ? renderPicture(block) : <HtmlPicture key={block.url} {...block} />;
    case 'frame':
      return renderFrame ? (
        renderFrame(block.url)
      ) : (
        <HtmlParagraph runs={[{ text: block.url, href: block.url }]} numberOfLines={1} />
      );
    case 'rule':
      return <View style={styles.rule} />;
  }
}

function List({ items, direction = isRTL() ? 'rtl' : 'ltr' }: ListBlock) {
  const { bulletColor } = use(HtmlLook);
  const { drawnSize } = useBodyText();
  // One width for all markers, so that the texts of items 9 and 10 line up.
  const longest = items.reduce((most, { marker }) => Math.max(most, marker.length), 2);
  const minWidth = Math.ceil(longest * drawnSize * 0.55);

  return (
    <View role="list" style={styles.list}>
      {items.map(({ marker, blocks }, index) => (
        <View key={index} role="listitem" style={styles.item}>
          <View style={[styles.marker, { minWidth }]}>
            {bulletColor && !marker.endsWith('.') ? (
              <Bullet color={bulletColor} scale={scaleOfFirst(blocks)} />
            ) : (
              <HtmlParagraph runs={[{ text: marker, scale: scaleOfFirst(blocks) }]} direction={direction} />
            )}
          </View>
          <View style={styles.itemText}>
            <HtmlBlocksView blocks={blocks} tight />
          </View>
        </View>
      ))}
    </View>
  );
}

/** A marker is as large as the words that it leads, or it would stand above their line. */
const scaleOfFirst = ([first]: Block[]) => (first?.kind === 'text' ? first.runs[0]?.scale : undefined);

function Bullet({ color, scale }: { color: string; scale?: number }) {
  const { size, sizeOf, drawnSize } = useBodyText();
  const fontSize = (sizeOf({ scale }) * drawnSize) / size;
  const width = fontSize / 2.8;
  const marginTop = (lineHeightFor(fontSize) - width) / 2;
  return (
    <View
      testID="bullet"
      style={{ width, height: width, borderRadius: width, marginTop, backgroundColor: color }}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  list: { gap: 4 },
  item: { flexDirection: 'row', gap: 4 },
  marker: { alignItems: 'center' },
  itemText: { flex: 1 },
  quote: { paddingStart: 12, paddingVertical: 4, borderStartWidth: 3, borderColor: Theme.PRIMARYCOLOR },
  listing: { borderRadius: 4, backgroundColor: htmlShades.fill },
  listingText: { padding: 12 },
  rule: { height: 1, marginVertical: 4, backgroundColor: htmlShades.line },
});
