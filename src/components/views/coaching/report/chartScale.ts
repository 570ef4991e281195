/** Round numbers from below the lowest to above the highest value, about five of them. */
export function ticksFor(values: number[]) {
  const low = Math.min(...values);
  const high = Math.max(...values);
  const range = high - low || Math.abs(high) || 1;
  const step = roundStep(range / 4);
  const first = Math.floor(low / step);
  const last = Math.max(Math.ceil(high / step), first + 1);
  // Counted in whole steps: adding up 0.1 would end in 0.30000000000000004.
  return Array.from({ length: last - first + 1 }, (_, index) =>
    Number(((first + index) * step).toPrecision(12)),
  );
}

/** The nearest of 1, 2, 5, 10 … */
function roundStep(step: number) {
  const power = 10 ** Math.floor(Math.log10(step));
  const digit = step / power;
  if (digit >= 7) return 10 * power;
  if (digit >= 3) return 5 * power;
  return digit >= 1.5 ? 2 * power : power;
}

export interface ChartPoint {
  index: number;
  x: number;
  y: number;
  value: number;
}

interface Frame {
  width: number;
  height: number;
  inset: { top: number; bottom: number; left: number; right: number };
}

export function chartScale(series: (number | undefined)[], { width, height, inset }: Frame) {
  const ticks = ticksFor(series.filter((value) => value !== undefined));
  const [lowest = 0] = ticks;
  const range = (ticks.at(-1) ?? 1) - lowest;
  const step = (width - inset.left - inset.right) / Math.max(1, series.length - 1);

  const xOf = (index: number) => inset.left + index * step;
  const yOf = (value: number) =>
    inset.top + (height - inset.top - inset.bottom) * (1 - (value - lowest) / range);
  const points = series.flatMap((value, index) =>
    value === undefined ? [] : [{ index, value, x: xOf(index), y: yOf(value) }],
  );
  return { ticks, step, xOf, yOf, points, lines: withoutGaps(points) };
}

/** The points that a line may join: a week without a value parts them. */
function withoutGaps(points: ChartPoint[]) {
  const lines: ChartPoint[][] = [];
  for (const point of points) {
    const line = lines.at(-1);
    if (line?.at(-1)?.index === point.index - 1) line.push(point);
    else lines.push([point]);
  }
  return lines;
}
