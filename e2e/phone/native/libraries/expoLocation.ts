import { GRANTED, type NativeLibrary } from '../NativeLibrary';

const position = async () => ({
  coords: { latitude: 18.5204, longitude: 73.8567, accuracy: 10 },
  timestamp: Date.now(),
});

/** The phone lies in Pune. */
export const expoLocation: NativeLibrary = () => ({
  expoModules: {
    ExpoLocation: {
      getForegroundPermissionsAsync: async () => GRANTED,
      requestForegroundPermissionsAsync: async () => GRANTED,
      hasServicesEnabledAsync: async () => true,
      getCurrentPositionAsync: position,
      getLastKnownPositionAsync: position,
    },
  },
});
