import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface PlaceMapProps {
  latitude: number;
  longitude: number;
  /** Shown when the learner touches the marker. */
  label: string;
  /** While the map's pictures load. */
  loadingColor: string;
  loadingBackground: string;
  /** It must give the map a size. */
  style: StyleProp<ViewStyle>;
}

/** Undefined where there are no maps. */
export type PlaceMap = ComponentType<PlaceMapProps> | undefined;
