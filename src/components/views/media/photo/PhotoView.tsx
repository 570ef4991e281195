import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppImage } from '@/components/images/AppImage';
import type { PictureSize } from '@/components/images/Picture';
import { FailedView } from '@/components/lists/FailedView';
import { useRetryWhenBack } from '@/components/lists/useRetryWhenBack';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { PhotoLoadingCover } from './PhotoLoadingCover';
import { ZoomableImage } from './ZoomableImage';

interface Props {
  /** A file, or with `isDoc` a page of a document. */
  attachment: { fileUrl?: string; pageUrl?: string; pageSize?: PictureSize | null };
  isDoc?: boolean;
  /** A "gif" is never zoomed. */
  fileExtension?: string;
  /** A plain picture that can be pressed. */
  renderThumbnail?: boolean;
  onPressThumbnail?: () => void;
  onLongPress?: () => void;
  /** A page more than 1.5 times as high as wide fills the width and scrolls, instead of showing whole. */
  fitsTallPageToWidth?: boolean;
  /** Single taps on the zoomable picture, and beside it. */
  onImageTap?: () => void;
  onOuterTap?: () => void;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Where the parent has no height, give one here. */
  photoViewStyle?: StyleProp<ViewStyle>;
}

const TALL_PAGE_RATIO = 1.5;
/** In pixels. Android can't draw a higher page sharply at a great zoom. */
const HIGHEST_WHOLE_PAGE = 4000;
const VERY_TALL_PAGE = { scrollsAboveRatio: 0, maxZoom: 4, doubleTapZoom: 4 };

/** One picture or one page of a document; offline, its downloaded copy. */
export function PhotoView({ containerStyle, photoViewStyle, ...props }: Props) {
  const url = (props.isDoc ? props.attachment.pageUrl : props.attachment.fileUrl) ?? '';
  const [attempt, setAttempt] = useState(0);
  const retry = () => setAttempt(attempt + 1);
  const hasOwnHeight = StyleSheet.flatten([containerStyle, photoViewStyle]).height !== undefined;
  const filling = !hasOwnHeight && CommonStyles.flex;

  return (
    <View style={[filling, containerStyle]}>
      <View style={[styles.photo, photoViewStyle]}>
        <Photo key={`${attempt}:${url}`} {...props} url={url} onRetry={retry} />
      </View>
    </View>
  );
}

function Photo({ url, onRetry, ...props }: Props & { url: string; onRetry: () => void }) {
  const { attachment, accessibilityLabel } = props;
  const address = useAddressToDraw(url);
  const [isImageInProgress, setIsImageInProgress] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  // A document asks for its pages ahead: those that fell into a gap of the network come when it is back.
  useRetryWhenBack(hasFailed ? 'unreachable' : undefined, onRetry);
  if (!address) return null;

  if (props.renderThumbnail || props.fileExtension === 'gif') {
    return (
      <AppImage
        source={address}
        containerStyle={CommonStyles.flex}
        pictureStyles={styles.whole}
        spinnerSize="large"
        accessibilityLabel={accessibilityLabel}
        onPress={props.onPressThumbnail}
        onLongPress={props.onLongPress}
      />
    );
  }
  if (hasFailed) {
    // With a ground of its own: the viewers' pages are black.
    return (
      <View style={[styles.photo, CommonStyles.bgColor]}>
        <FailedView failure={AppConfig.getOnlineStatus() ? 'broken' : 'offline'} onRetry={onRetry} />
      </View>
    );
  }

  const isVeryTall = PlatformUtils.isAndroid() && (attachment.pageSize?.height ?? 0) > HIGHEST_WHOLE_PAGE;
  return (
    <>
      <ZoomableImage
        source={address}
        pictureSize={attachment.pageSize}
        scrollsAboveRatio={props.fitsTallPageToWidth ? TALL_PAGE_RATIO : undefined}
        {...(isVeryTall && VERY_TALL_PAGE)}
        accessibilityLabel={accessibilityLabel}
        onTap={(isOnPicture) => (isOnPicture ? props.onImageTap : props.onOuterTap)?.()}
        onLoadEnd={() => setIsImageInProgress(false)}
        onError={() => setHasFailed(true)}
      />
      {isImageInProgress && <PhotoLoadingCover />}
    </>
  );
}

/** Offline, nothing until the copy is found. */
function useAddressToDraw(url: string) {
  const isOnDevice = /^(file|content|blob):/.test(url);
  const [address, setAddress] = useState(() => (isOnDevice || AppConfig.getOnlineStatus() ? url : ''));
  useEffect(() => {
    if (!isOnDevice) void AppConfig.getOfflineUrl(url).then(setAddress);
  }, [url, isOnDevice]);
  return address;
}

const styles = AppStyleSheet.create({
  photo: { flexGrow: 1 },
  whole: { flex: 1, resizeMode: 'contain' },
});
