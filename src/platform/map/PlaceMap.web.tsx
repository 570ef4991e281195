import type { PlaceMap as Port } from './PlaceMapProps';

export const PlaceMap: Port = undefined;
