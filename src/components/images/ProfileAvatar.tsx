import { memo } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

import type { TextType } from '@/components/text/AppText';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { brandGlow } from './brandGlow';
import { ImageWithAltText } from './ImageWithAltText';

interface ProfileAvatarProps {
  name: string | null | undefined;
  profileImage?: string | null;
  size?: number;
  /** Without it the initials are bold and follow the avatar's size. */
  textType?: TextType;
  /** Coloured initials on a light circle, for a place in the brand colour. */
  invert?: boolean;
  shadow?: boolean;
  avatarColor?: string;
  ctrStyle?: StyleProp<ViewStyle>;
  pictureStyles?: StyleProp<ImageStyle>;
  altContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A person's picture, else their initials. It takes no taps: wrap it in a touchable to open a profile. */
export const ProfileAvatar = memo(function ProfileAvatar(props: ProfileAvatarProps) {
  const { size = 100 } = props;
  const { backgroundColor, color } = initialsColors(props);
  return (
    <ImageWithAltText
      testID={props.testID}
      uri={props.profileImage}
      size={size}
      showAltText
      altText={props.name}
      textType={props.textType}
      pictureStyles={props.pictureStyles}
      containerStyle={[{ borderRadius: size / 2 }, props.ctrStyle, props.shadow && brandGlow()]}
      altContainerStyles={[{ backgroundColor }, props.altContainerStyle]}
      altTextStyle={{ color }}
    />
  );
});

function initialsColors({ invert, avatarColor }: ProfileAvatarProps) {
  const theme = CurrentTheme.Theme;
  const brand = theme.PROFILE_IMAGE_COLOR ?? theme.PRIMARYCOLOR;
  const [backgroundColor, color] = invert
    ? [theme.INPUT_BOX_BACKGROUND, brand]
    : [avatarColor ?? brand, theme.PROFILE_IMAGE_INITIAL_COLOR ?? theme.BACKGROUNDCOLOR];
  // One edition's avatar colour is white, which would vanish when inverted.
  return { backgroundColor, color: visibleOn(backgroundColor, color) };
}
