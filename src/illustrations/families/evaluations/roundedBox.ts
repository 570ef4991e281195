/** A rectangle with round corners as part of a path, where it can be a hole. */
export function roundedBox(x: number, y: number, width: number, height: number, radius: number) {
  const [right, bottom] = [x + width, y + height];
  const turn = `A${radius} ${radius} 0 0 1`;
  return (
    `M${x + radius} ${y}H${right - radius}${turn} ${right} ${y + radius}V${bottom - radius}${turn} ${right - radius} ${bottom}` +
    `H${x + radius}${turn} ${x} ${bottom - radius}V${y + radius}${turn} ${x + radius} ${y}Z`
  );
}
