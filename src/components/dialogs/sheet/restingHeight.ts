/** How long a flung sheet would glide on, in milliseconds. */
const GLIDE_MS = 200;

/** The stop nearest to where a sheet let go at `height` is heading; `speed` counts downwards, in px per ms. */
export function restingHeight(stops: readonly number[], height: number, speed: number) {
  const ahead = height - speed * GLIDE_MS;
  // However hard it is flung, it passes no stop.
  const below = Math.max(Math.min(...stops), ...stops.filter((stop) => stop <= height));
  const above = Math.min(Math.max(...stops), ...stops.filter((stop) => stop >= height));
  return ahead - below < above - ahead ? below : above;
}
