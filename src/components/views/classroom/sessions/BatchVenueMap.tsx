import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { buildSettings } from '@/core/state/buildSettings';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { PlaceMap } from '@/platform/map/PlaceMap';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BatchVenueInfo } from './BatchVenueInfo';
import { placeOf, shortNameOf, type Venue } from './directionsUrl';

/** A batch's venue on the map, and in words below it. */
export function BatchVenueMap(place: Venue) {
  const coordinates = placeOf(place);
  const hasKey = PlatformUtils.isiOS()
    ? buildSettings.GOOGLE_MAPS_IOS_KEY
    : buildSettings.GOOGLE_MAPS_ANDROID_KEY;

  return (
    <View style={styles.column}>
      {coordinates &&
        (PlaceMap && hasKey ? (
          <PlaceMap
            latitude={coordinates.lat}
            longitude={coordinates.lng}
            label={shortNameOf(place)}
            loadingColor={Theme.DEFAULT}
            loadingBackground={Theme.BORDER3}
            style={styles.map}
          />
        ) : (
          <View aria-hidden style={styles.box}>
            <Glyph name={AppImages.location} color={brandOn(Theme.WHITE)} />
            <AppText type={TextType.SSEMIBOLD} numberOfLines={2} style={styles.name}>
              {shortNameOf(place)}
            </AppText>
          </View>
        ))}
      <BatchVenueInfo {...place} linkify />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  column: { gap: 8 },
  map: { height: 150, borderRadius: 5, overflow: 'hidden' },
  box: {
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 5,
    backgroundColor: Theme.GREY17,
  },
  name: { textAlign: 'center' },
});
