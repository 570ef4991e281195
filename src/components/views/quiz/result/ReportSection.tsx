import { type ReactNode, useEffect, useRef, useState } from 'react';
import { LayoutAnimation, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { AppImages } from '@/theme/AppImages';

import { reportStyles } from './reportStyles';

const SCROLL_DELAY_MS = 100;

interface Props {
  title: string;
  /** Shortly after it has opened, with its place in the report. */
  onOpened: (top: number) => void;
  children: ReactNode;
}

/** A part of the report that is closed until it is asked for. */
export function ReportSection({ title, onOpened, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const top = useRef(0);
  const tellPlace = useLatestCallback(() => onOpened(top.current));

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(tellPlace, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isOpen, tellPlace]);

  function toggle() {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsOpen(!isOpen);
  }

  return (
    <View
      style={[reportStyles.card, CommonStyles.noOverflow]}
      onLayout={(event) => (top.current = event.nativeEvent.layout.y)}
    >
      <AppTouchable aria-expanded={isOpen} style={styles.toggle} onPress={toggle}>
        <AppText type={TextType.BOLD} style={[reportStyles.heading, CommonStyles.flex]}>
          {title}
        </AppText>
        <Glyph name={isOpen ? AppImages.upArrowSVG : AppImages.downArrowSVG} size={20} />
      </AppTouchable>
      {isOpen && children}
    </View>
  );
}

const styles = AppStyleSheet.create({
  toggle: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});
