const AVATARS = 69;
const OFFERED = 15;

/** Different numbers from 1 on, in the order in which they were drawn. */
export function drawAvatars(random = Math.random) {
  const drawn = new Set<number>();
  while (drawn.size < OFFERED) drawn.add(1 + Math.floor(random() * AVATARS));
  return [...drawn];
}
