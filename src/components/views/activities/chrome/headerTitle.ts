/** As much of an activity's name as its header shows. */
export function headerTitle(name: string, isPortrait: boolean) {
  const limit = isPortrait ? 25 : 50;
  const characters = Array.from(name);
  return characters.length > limit ? `${characters.slice(0, limit + 1).join('')}...` : name;
}
