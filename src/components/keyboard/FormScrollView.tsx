import { type ReactNode, type Ref, type RefObject, useImperativeHandle, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { type FormViewport, offsetToReveal } from './offsetToReveal';
import { useKeyboardCover } from './useKeyboardCover';

export interface FormScrollHandle {
  scrollToTop(): void;
  scrollToEnd(): void;
  /** As far as needed for a part of the form to show. */
  reveal(part: Measurable | null): void;
}

type Measurable = Pick<View, 'measureLayout'>;

interface Props {
  ref?: Ref<FormScrollHandle>;
  children: ReactNode;
  /** Doesn't scroll: it stands on the keyboard, or on the screen's safe bottom edge. For a long form's button. */
  footer?: ReactNode;
  /** The height that shows of the page, for a field that must not outgrow it. */
  onRoomChange?: (height: number) => void;
  keyboardDismissMode?: ScrollViewProps['keyboardDismissMode'];
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * The page of a form. It fills its parent, ends where the keyboard begins, and scrolls the focused field into
 * view. It measures its own place, so a header above it or a tab bar below it needs no offset.
 */
export function FormScrollView({ ref, ...props }: Props) {
  const { children, footer, onRoomChange, keyboardDismissMode, style, contentContainerStyle, testID } = props;
  const frame = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const viewport = useRef<FormViewport>({ height: 0, contentHeight: 0, offset: 0 });
  const { covered, keyboardTop, measure } = useKeyboardCover(frame);
  const insets = useSafeAreaInsets();
  useImperativeHandle(ref, () => ({
    scrollToTop: () => scroller.current?.scrollTo({ y: 0 }),
    scrollToEnd: () => scroller.current?.scrollToEnd(),
    reveal,
  }));

  function reveal(part: Measurable | null) {
    if (!content.current) return;
    part?.measureLayout(
      content.current,
      (_x, top, _width, height) =>
        scroller.current?.scrollTo({ y: offsetToReveal({ top, height }, viewport.current) }),
      ignoreOthersField,
    );
  }

  function revealFocusedField() {
    if (keyboardTop) reveal(TextInput.State.currentlyFocusedInput());
  }

  function resize(size: Partial<FormViewport>) {
    Object.assign(viewport.current, size);
    if (size.height) onRoomChange?.(size.height);
    revealFocusedField();
  }

  return (
    <View
      ref={frame}
      testID={testID}
      style={[CommonStyles.flex, style, { paddingBottom: covered }]}
      onLayout={measure}
      onFocus={revealFocusedField}
    >
      <ScrollView
        ref={scroller}
        innerViewRef={content as RefObject<View>}
        bounces={false}
        nestedScrollEnabled
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, contentContainerStyle]}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => (viewport.current.offset = nativeEvent.contentOffset.y)}
        onLayout={({ nativeEvent }) => resize({ height: nativeEvent.layout.height })}
        onContentSizeChange={(_width, contentHeight) => resize({ contentHeight })}
      >
        {children}
      </ScrollView>
      {footer ? <View style={{ paddingBottom: covered > 0 ? 0 : insets.bottom }}>{footer}</View> : null}
    </View>
  );
}

/** The focus may be in the footer, in a dialogue or on another screen. */
function ignoreOthersField() {}

const styles = AppStyleSheet.create({
  content: { flexGrow: 1 },
});
