import { useWindowDimensions } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import type { PlaceMap as Port } from './PlaceMapProps';

/** About a kilometre from top to bottom. */
const LATITUDE_SPAN = 0.01;

/**
 * Google's map around one place, with the user's own position if the app may know it. The build needs Google's
 * key for the platform: without it, the app would end here.
 */
export const PlaceMap: Port = ({ latitude, longitude, label, loadingColor, loadingBackground, style }) => {
  const { width, height } = useWindowDimensions();
  const place = { latitude, longitude };
  return (
    <MapView
      provider={PROVIDER_GOOGLE}
      initialRegion={{
        ...place,
        latitudeDelta: LATITUDE_SPAN,
        longitudeDelta: (LATITUDE_SPAN * width) / height,
      }}
      showsUserLocation
      zoomEnabled
      loadingEnabled
      loadingIndicatorColor={loadingColor}
      loadingBackgroundColor={loadingBackground}
      style={style}
    >
      <Marker
        coordinate={place}
        title={` ${label} `}
        centerOffset={{ x: -42, y: -60 }}
        anchor={{ x: 0.84, y: 1 }}
      />
    </MapView>
  );
};
