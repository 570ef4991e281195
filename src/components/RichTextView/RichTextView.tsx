import { memo } from 'react';
import { View } from 'react-native';

import { HtmlText, type HtmlTextProps } from '@/components/HtmlText/HtmlText';
import { AppText } from '@/components/text/AppText';
import { readObject } from '@/core/base/json';

import { type RichTextBlocks, richTextToHtml } from './richTextToHtml';

interface Props extends Pick<HtmlTextProps, 'type' | 'textStyle' | 'style' | 'renderPicture' | 'testID'> {
  /** As JSON text or already read. A text that holds no JSON object is shown as it is. */
  content: string | RichTextBlocks | null | undefined;
  /** Lists, quotations and code keep their ordinary weight. */
  hasBoldParagraphs?: boolean;
}

/** Text that is stored in blocks, in the same look as the server's HTML. */
export const RichTextView = memo(function RichTextView({ content, hasBoldParagraphs, ...look }: Props) {
  const blocks = readObject<RichTextBlocks>(content);
  if (blocks) return <HtmlText {...look} html={richTextToHtml(blocks, hasBoldParagraphs)} />;
  if (typeof content !== 'string' || !content) return null;
  return (
    <View style={look.style} testID={look.testID}>
      <AppText type={look.type} style={look.textStyle}>
        {content}
      </AppText>
    </View>
  );
});
