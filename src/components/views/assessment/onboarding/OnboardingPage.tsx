import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Keyboard, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { BottomSheet } from '@/components/dialogs/sheet/BottomSheet';
import { BottomSheetHandle } from '@/components/dialogs/sheet/BottomSheetHandle';
import { Picture } from '@/components/images/Picture';
import { FormScrollView, type FormScrollHandle } from '@/components/keyboard/FormScrollView';
import { useKeyboardFrame } from '@/components/keyboard/useKeyboardFrame';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { OnboardingFooter } from './OnboardingFooter';
import { OnboardingStepProgress } from './OnboardingStepProgress';

export interface OnboardingPageHandle {
  /** Scrolls to what stands last in the sheet. */
  showEnd(): void;
}

interface Props extends ComponentProps<typeof OnboardingFooter> {
  ref?: Ref<OnboardingPageHandle>;
  step: 1 | 2 | 3;
  picture: ComponentProps<typeof Picture>['source'];
  /** The sheet goes up soon after the page has opened, and whenever the keyboard comes or goes. */
  risesByItself?: boolean;
  /** What the sheet holds. */
  children: ReactNode;
}

/** How long the picture is left to be seen first. */
const GREETING_MS = 500;

const LOW = 0.6;
/** The sheet's round corners lie over the picture. */
const CORNER = 20;

/** A picture, and over it a sheet that can be pulled up. The way on is always in reach. */
export function OnboardingPage({ ref, step, picture, risesByItself = false, children, ...footer }: Props) {
  const scroller = useRef<FormScrollHandle>(null);
  useImperativeHandle(ref, () => ({ showEnd: () => scroller.current?.scrollToEnd() }), []);
  const [height, setHeight] = useState(0);
  const [isExpanded, setIsExpanded] = useState(false);
  const isTyping = useKeyboardFrame() !== undefined;
  const isLaidOut = height > 0;

  useEffect(() => {
    if (!risesByItself || !isLaidOut) return;
    const rise = () => setIsExpanded(true);
    const greeting = setTimeout(rise, GREETING_MS);
    const listeners = [
      Keyboard.addListener('keyboardDidShow', rise),
      Keyboard.addListener('keyboardDidHide', rise),
    ];
    return () => {
      clearTimeout(greeting);
      listeners.forEach((listener) => listener.remove());
    };
  }, [risesByItself, isLaidOut]);

  function move(expands: boolean) {
    setIsExpanded(expands);
    scroller.current?.scrollToTop();
  }

  function toggle() {
    Keyboard.dismiss();
    move(!isExpanded);
  }

  const { showMore, showLess } = texts().mySkills;
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.page}>
      <AppStatusBar translucent barStyle={BarStyle.LIGHT} />
      <View style={styles.room} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {isLaidOut && (
          <Picture
            testID="onboarding-image"
            source={picture}
            resizeMode="cover"
            style={[styles.picture, { bottom: height * LOW - CORNER, maxHeight: height * (1 - LOW) }]}
          />
        )}
        {isLaidOut && (
          <BottomSheet
            heights={[height * LOW, height * HIGH]}
            isExpanded={isExpanded}
            onExpandedChange={move}
            grip={
              <BottomSheetHandle
                accessibilityLabel={isExpanded ? showLess : showMore}
                toggleSnapPoint={toggle}
              />
            }
          >
            <FormScrollView
              ref={scroller}
              contentContainerStyle={styles.content}
              footer={
                // What is found for the typed text needs the room.
                !isTyping && (
                  <View style={styles.footer}>
                    <OnboardingFooter {...footer} />
                    <OnboardingStepProgress step={step} />
                  </View>
                )
              }
            >
              <View style={[CommonStyles.readingColumn, styles.column]}>{children}</View>
            </FormScrollView>
          </BottomSheet>
        )}
      </View>
    </SafeAreaView>
  );
}

const HIGH = PlatformUtils.isiOS() ? 0.92 : 1;
const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.PURPLE },
  room: { flex: 1, justifyContent: 'flex-end' },
  picture: { position: 'absolute', alignSelf: 'center', width: '100%', aspectRatio: 1080 / 690 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  column: { gap: 16 },
  footer: {
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Theme.BORDER6,
    backgroundColor: Theme.WHITE,
  },
});
