import { useState } from 'react';
import { View } from 'react-native';

import { Picture, type PictureSize } from '@/components/images/Picture';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { ZoomSettings } from '@/components/zoom/useZoom';
import { fitInto, type Size } from '@/components/zoom/zoomRules';
import { ZoomView } from '@/components/zoom/ZoomView';

interface Props extends Omit<ZoomSettings, 'onZoomedChange'> {
  source: string;
  /** Where it is known beforehand. The picture itself has the last word. */
  pictureSize?: PictureSize | null;
  /** A picture that is more than this many times as high as wide fills the width and scrolls. Others show whole. */
  scrollsAboveRatio?: number;
  accessibilityLabel?: string;
  onLoadEnd?: () => void;
  onError?: () => void;
}

const hasArea = (size?: Size | null): size is Size => !!size && size.width > 0 && size.height > 0;

/** A picture to zoom into. It fills its parent, which needs a height; in a new size it starts unzoomed. */
export function ZoomableImage({
  source,
  pictureSize,
  scrollsAboveRatio = Infinity,
  accessibilityLabel,
  onLoadEnd,
  onError,
  ...zoom
}: Props) {
  const [box, setBox] = useState<Size>();
  const [loadedSize, setLoadedSize] = useState<Size>();
  const [wasZoomed, setWasZoomed] = useState(false);

  function sizeIn(room: Size) {
    const size = [loadedSize, pictureSize].find(hasArea) ?? room;
    const ratio = size.height / size.width;
    return ratio > scrollsAboveRatio
      ? { width: room.width, height: room.width * ratio }
      : fitInto(room, size);
  }

  return (
    <View
      testID="zoomableImage"
      style={[CommonStyles.flex, CommonStyles.noOverflow]}
      // In the browser a covered screen has no size.
      onLayout={({ nativeEvent: { layout } }) => hasArea(layout) && setBox(layout)}
    >
      {box && (
        <View style={CommonStyles.absolutePositionOnly}>
          <ZoomView
            key={`${Math.round(box.width)}x${Math.round(box.height)}`}
            {...zoom}
            box={box}
            content={sizeIn(box)}
            onZoomedChange={() => setWasZoomed(true)}
          >
            <Picture
              source={source}
              resizeMode="contain"
              style={CommonStyles.flex}
              keepsAllPixels={wasZoomed}
              accessibilityLabel={accessibilityLabel}
              onLoad={(size) => setLoadedSize((known) => known ?? size)}
              onLoadEnd={onLoadEnd}
              onError={onError}
            />
          </ZoomView>
        </View>
      )}
    </View>
  );
}
