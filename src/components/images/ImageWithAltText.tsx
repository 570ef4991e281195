import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { lineHeightFor } from '@/components/text/textTypes';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Picture, type PictureSource } from './Picture';
import { usePersonPicture } from './useLoadFailure';

interface ImageWithAltTextProps {
  uri?: string | null;
  /** Shown until the picture has come, and in its place unless `showAltText` is set. */
  thumbnail?: PictureSource;
  size?: number;
  pictureStyles?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The initials of `altText` stand in for a picture that is missing or fails. */
  showAltText?: boolean;
  altText?: string | null;
  altContainerStyles?: StyleProp<ViewStyle>;
  altTextStyle?: StyleProp<TextStyle>;
  /** Without it the initials are bold and follow the circle's size. */
  textType?: TextType;
  onPress?: () => void;
  /** True unless told otherwise: as a rule the row around it takes the tap. */
  disabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

const INITIALS_PER_DIAMETER = 0.38;

/** A round picture of a person, or what stands in for it. */
export function ImageWithAltText(props: ImageWithAltTextProps) {
  const { uri, thumbnail = AppImages.profileImageThumbnail, size = 100, disabled = true, onPress } = props;
  const { shown, isMissing, onError } = usePersonPicture(uri);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const fontSize = props.textType ? undefined : Math.round(size * INITIALS_PER_DIAMETER);

  const content =
    isMissing && props.showAltText ? (
      <View style={[styles.initials, circle, props.altContainerStyles]}>
        <AppText
          type={props.textType ?? TextType.XLBOLD}
          allowFontScaling={false}
          numberOfLines={1}
          lineHeight={fontSize && lineHeightFor(fontSize)}
          style={[styles.letters, fontSize !== undefined && { fontSize }, props.altTextStyle]}
        >
          {AppConfig.getProfileAlias(props.altText).toUpperCase()}
        </AppText>
      </View>
    ) : (
      <Picture
        source={shown && !isMissing ? { uri: shown } : thumbnail}
        placeholder={isMissing ? undefined : thumbnail}
        style={[circle, props.pictureStyles]}
        onError={onError}
      />
    );

  const box = {
    style: [{ borderRadius: size / 2 }, props.containerStyle],
    accessibilityLabel: props.accessibilityLabel,
    testID: props.testID,
  };
  return disabled || !onPress ? (
    <View {...box} {...(props.accessibilityLabel && { accessible: true, role: 'img' })}>
      {content}
    </View>
  ) : (
    <AppTouchable {...box} onPress={() => onPress()}>
      {content}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  initials: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR,
  },
  letters: { color: whiteIfVisibleOn(CurrentTheme.Theme.PRIMARYCOLOR), textAlign: 'center' },
});
