import { useKeepAwake as useDeviceAwake } from 'expo-keep-awake';

/** Keeps the display on for as long as the caller is mounted. A device or browser that refuses is left alone. */
export const useKeepAwake = () => useDeviceAwake(undefined, { suppressDeactivateWarnings: true });
