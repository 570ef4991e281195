const RADIANS_PER_DEGREE = Math.PI / 180;
const MILES_PER_DEGREE = 60 * 1.1515;

const radians = (degrees: number) => degrees * RADIANS_PER_DEGREE;

/** Along the earth's surface: in kilometres ("K"), nautical miles ("N") or, for any other unit, statute miles. */
export function calculateDistanceBetweenTwoCoordinates(
  lat1: number,
  lon1: number,
  lat2: number,
  lon2: number,
  unit = 'K',
) {
  if (lat1 === lat2 && lon1 === lon2) return 0;
  const [from, to, apart] = [radians(lat1), radians(lat2), radians(lon1 - lon2)];
  const cosine = Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * Math.cos(apart);
  // Rounding can push the cosine just out of its range.
  const miles = (Math.acos(Math.max(-1, Math.min(1, cosine))) / RADIANS_PER_DEGREE) * MILES_PER_DEGREE;
  if (unit === 'K') return miles * 1.609344;
  return unit === 'N' ? miles * 0.8684 : miles;
}
