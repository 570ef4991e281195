import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** Of a batch. Any part may be missing. */
export interface Venue {
  venue?: string | null;
  location?: { lat?: number | null; lng?: number | null; locationName?: string | null } | null;
}

/** A latitude or longitude of 0 counts as none. */
export function placeOf({ location }: Venue) {
  const { lat, lng } = location ?? {};
  return lat && lng ? { lat, lng } : undefined;
}

/** What the marker on the map says. */
export const shortNameOf = ({ venue, location }: Venue) =>
  venue || (location?.locationName ?? '').split(',', 1)[0]!;

/** Opens the phone's maps on the venue; undefined where nobody has said where that is. */
export function directionsUrl(place: Venue) {
  const coordinates = placeOf(place);
  if (!coordinates) return undefined;
  const { lat, lng } = coordinates;
  // "R&D Block #4" would end the address, and a bracket Android's label.
  const label = encodeURIComponent(place.venue || place.location?.locationName || '')
    .replaceAll('(', '%28')
    .replaceAll(')', '%29');
  return PlatformUtils.isiOS() ? `maps:0,0?q=${label}@${lat},${lng}` : `geo:0,0?q=${lat},${lng}(${label})`;
}
