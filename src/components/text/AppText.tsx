import { createContext, memo, type ReactNode, type Ref, use } from 'react';
// eslint-disable-next-line no-restricted-imports -- This is the one wrapper of the toolkit's text.
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';

import { type AutomationProps, ComponentType } from '@/components/touch/automationIds';
import { AppConfig } from '@/core/AppConfig';
import { pressableText } from '@/platform/text/pressableText';

import { Announcement } from './Announcement';
import { directionMark } from './directionMark';
import { LARGEST_FONT_SCALE } from './fontScale';
import { copyURL, linkStyle, openURL } from './linkActions';
import { splitAtLinks } from './splitAtLinks';
import { stylesOfType, TextType } from './textTypes';

export { TextType };

export interface AppTextProps extends TextProps, AutomationProps {
  ref?: Ref<Text>;
  type?: TextType;
  uppercase?: boolean;
  /** One point smaller than the type, on the type's line height. */
  oddSize?: boolean;
  /** On by default: switch it off for a nested text that begins or ends with a space. */
  trimSpaces?: boolean;
  /** 1.4 times the type's size by default. A line height in `style` has no effect. */
  lineHeight?: number;
  /** Web addresses become links. Content that isn't a string then draws nothing. */
  linkify?: boolean;
  linkifyStyles?: StyleProp<TextStyle>;
}

/** A text inside another one takes its colour, its alignment and its largest size from there. */
const IsNested = createContext(false);

export const AppText = memo(function AppText({
  children,
  type = TextType.NORMAL,
  style,
  uppercase,
  oddSize,
  trimSpaces = true,
  lineHeight,
  linkify,
  linkifyStyles,
  uniqueId = '',
  generateAutomationId,
  ...textProps
}: AppTextProps) {
  const isNested = use(IsNested);
  const { maxFontSizeMultiplier = isNested ? undefined : LARGEST_FONT_SCALE } = textProps;
  const styles = stylesOfType(type);

  let content = children;
  if (typeof children === 'string') {
    if (linkify) content = withLinks(children, uppercase, linkifyStyles);
    else content = inCase(trimSpaces ? children.trim() : children, uppercase);
  } else if (linkify) {
    return null;
  } else if (typeof children === 'object' && !isNested) {
    content = <IsNested value>{children}</IsNested>;
  }

  const mark = isNested ? '' : directionMark(children);
  if (mark)
    content = (
      <>
        {mark}
        {content}
      </>
    );

  const isPlain = !style && !oddSize && !isNested && lineHeight === undefined;
  const isAnnounced = textProps.role === 'alert' || !!textProps['aria-live'];

  const text = (
    <Text
      allowFontScaling={AppConfig.allowFontScaling}
      testID={generateAutomationId?.(uniqueId, ComponentType.TEXT)}
      {...(textProps.onPress && pressableText(textProps.onPress, textProps.onLongPress))}
      {...textProps}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={
        isPlain
          ? styles.paragraph
          : [
              isNested ? styles.font : styles.paragraph,
              oddSize && styles.oddSize,
              style,
              lineHeight === undefined ? styles.lineHeight : { lineHeight },
            ]
      }
    >
      {content}
    </Text>
  );
  if (!isAnnounced || typeof children !== 'string') return text;
  return (
    <>
      {text}
      <Announcement text={children} />
    </>
  );
});

const inCase = (text: string, uppercase?: boolean) => (uppercase ? text.toUpperCase() : text);

function withLinks(text: string, uppercase = false, style: StyleProp<TextStyle>): ReactNode[] {
  return splitAtLinks(text).map(({ words, isLink }, index) => {
    const shown = inCase(words, uppercase);
    if (!isLink) return shown;
    return (
      <Text
        key={index}
        selectable={false}
        style={[linkStyle, style]}
        {...pressableText(
          () => void openURL(words),
          () => void copyURL(words),
        )}
      >
        {shown}
      </Text>
    );
  });
}
