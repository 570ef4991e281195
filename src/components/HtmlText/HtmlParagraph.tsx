import { use } from 'react';
import { type LayoutChangeEvent, processColor, type TextStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { copyURL, linkStyle, openOrCopy } from '@/components/text/linkActions';
import { lineHeightFor } from '@/components/text/textTypes';
import { isRTL, textEnd, textStart } from '@/platform/direction/direction';
import { boldFallback } from '@/platform/text/fontStack';
import { raisedText } from '@/platform/text/raisedText';
import { isVisibleOn, readableOn } from '@/theme/colors';
import { FontFamily } from '@/theme/fonts';

import type { Layout, Marks, Run } from './htmlBlocks';
import { HtmlLook } from './HtmlLook';
import { htmlShades } from './htmlShades';
import { HtmlSmallPicture } from './HtmlSmallPicture';
import { useBodyText } from './useBodyText';

interface Props extends Layout {
  runs: Run[];
  numberOfLines?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const SCRIPT_SCALE = 0.75;
const CODE_SCALE = 0.9;

/** One native text. Its lines are as high as its largest letters and pictures need. */
export function HtmlParagraph({ runs, align, direction, role, numberOfLines, onLayout }: Props) {
  const { textStyle, ground, faceFor } = use(HtmlLook);
  const { type, size, sizeOf, allowFontScaling } = useBodyText();
  const fontSize = runs.reduce((largest, run) => Math.max(largest, sizeOf(run)), 0);
  const lineHeight = runs.reduce(
    (most, run) => Math.max(most, run.picture?.height ?? 0),
    lineHeightFor(fontSize),
  );
  const shared = { type, allowFontScaling, lineHeight, trimSpaces: false };
  const side = sideOf({ align, direction });

  return (
    <AppText
      {...shared}
      role={role === 'heading' ? 'heading' : undefined}
      numberOfLines={numberOfLines}
      onLayout={onLayout}
      style={[
        textStyle,
        { fontSize },
        side && alignments[side],
        direction && { writingDirection: direction },
      ]}
    >
      {runs.map(({ text, picture, ...marks }, index) => {
        const { href } = marks;
        if (!picture && fontSize === size && !Object.values(marks).some(Boolean)) return text;
        return (
          <AppText
            key={index}
            {...shared}
            style={[
              href !== undefined && linkStyle,
              marks.code && styles.code,
              marks.code && role !== 'preformatted' && styles.codeInText,
              marks.bold && boldFallback,
              styleOf(marks, sizeOf(marks), { ground, faceFor }),
            ]}
            onPress={href ? () => void openOrCopy(href) : undefined}
            onLongPress={href ? () => void copyURL(href) : undefined}
          >
            {picture ? <HtmlSmallPicture {...picture} /> : text}
          </AppText>
        );
      })}
    </AppText>
  );
}

/** An author's left and right as start and end, which is how the app lays things out. */
export function sideOf({ align, direction }: Layout) {
  if (align !== 'left' && align !== 'right') return align;
  const readsFromRight = direction ? direction === 'rtl' : isRTL();
  return (align === 'right') === readsFromRight ? 'start' : 'end';
}

const alignments = {
  start: textStart,
  end: textEnd,
  center: { textAlign: 'center' },
  justify: { textAlign: 'justify' },
} as const;

function styleOf(marks: Marks, size: number, { ground, faceFor }: HtmlLook): TextStyle {
  const { bold = false, italic, family, background, script, code } = marks;
  const style: TextStyle = {
    fontSize: size * (script ? SCRIPT_SCALE : code ? CODE_SCALE : 1),
  };

  const authorsFace = family && faceFor?.(family, bold);
  const face = authorsFace || (italic ? italicFace(bold) : bold && FontFamily.BOLD);
  if (face && !code) style.fontFamily = face;
  // Only the app's own font has faces for it.
  if (italic && (authorsFace || code)) style.fontStyle = 'italic';
  if (marks.underline) style.textDecorationLine = 'underline';
  if (marks.strike) style.textDecorationLine = marks.underline ? 'underline line-through' : 'line-through';
  if (background) style.backgroundColor = background;

  const color = marks.color ?? (background && !marks.href && readableOn(background));
  const isLost = color && ground && !background && !isVisibleOn(ground, toHex(color));
  if (color && !isLost) style.color = color;
  return script ? { ...style, ...raisedText(script) } : style;
}

/** Also of a name, such as "black". */
const toHex = (color: string) =>
  `#${(Number(processColor(color)) >>> 0).toString(16).padStart(8, '0').slice(2)}`;

const italicFace = (isBold: boolean) => (isBold ? FontFamily.BOLDITALIC : FontFamily.ITALIC);

const styles = AppStyleSheet.create({
  code: { ios: { fontFamily: 'Menlo' }, android: { fontFamily: 'monospace' } },
  codeInText: { backgroundColor: htmlShades.fill },
});
