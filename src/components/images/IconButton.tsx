import { memo } from 'react';

import { FloatingButton } from '@/components/buttons/FloatingButton';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppImage, type AppImageProps } from './AppImage';

interface IconButtonProps extends Pick<
  AppImageProps,
  'source' | 'fontIcon' | 'size' | 'tintColor' | 'disabled' | 'containerStyle' | 'pictureStyles' | 'testID'
> {
  onPress: () => void;
  accessibilityLabel: string;
}

/** The floating button, with a glyph or a picture of the caller's size and colour. */
export const IconButton = memo(function IconButton({
  source,
  fontIcon,
  size = 24,
  tintColor = CurrentTheme.Theme.BACKGROUNDCOLOR,
  pictureStyles,
  containerStyle,
  accessibilityLabel,
  ...button
}: IconButtonProps) {
  return (
    <FloatingButton {...button} label={accessibilityLabel} style={containerStyle}>
      <AppImage
        renderOnlyIcon
        source={source}
        fontIcon={fontIcon}
        size={size}
        tintColor={tintColor}
        pictureStyles={[
          !fontIcon && { width: 25, height: 25, tintColor, resizeMode: 'contain' },
          pictureStyles,
        ]}
      />
    </FloatingButton>
  );
});
