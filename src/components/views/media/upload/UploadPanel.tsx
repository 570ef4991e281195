import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';

import { PanelButtons, type PanelButtonsProps } from './PanelButtons';

export const PANEL_WIDTH = 500;

interface Props extends PanelButtonsProps {
  title: string;
  children: ReactNode;
  onTouchStart?: () => void;
}

/** The frame of both upload panels. The sheet around it keeps it clear of the system's bar. */
export function UploadPanel({ title, children, onTouchStart, ...buttons }: Props) {
  return (
    <View style={styles.panel} onTouchStart={onTouchStart}>
      <AppText role="heading" type={TextType.MBOLD}>
        {title}
      </AppText>
      <View style={styles.status}>{children}</View>
      <PanelButtons {...buttons} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  panel: {
    width: '100%',
    maxWidth: PANEL_WIDTH,
    alignSelf: 'center',
    gap: 16,
    padding: 24,
    paddingBottom: 20,
  },
  // Room for name, bar and bytes, so that the panel doesn't grow when the upload starts.
  status: { minHeight: 60, justifyContent: 'center' },
});
