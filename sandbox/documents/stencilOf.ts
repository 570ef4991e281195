export type Point = [x: number, y: number];

/** How much of each pixel a shape covers, from 0 to 1. */
export interface Stencil {
  left: number;
  top: number;
  rows: Float32Array[];
}

const LINES_PER_PIXEL = 4;

/** Closed outlines, filled. One that runs the other way round cuts a hole. */
export function stencilOf(outlines: Point[][]): Stencil {
  const edges = outlines.flatMap((points) =>
    points.map((from, i) => [from, points[(i + 1) % points.length]!] as const),
  );
  const [left, right] = extent(edges.map(([[x]]) => x));
  const [top, bottom] = extent(edges.map(([[, y]]) => y));

  const rows = Array.from({ length: bottom - top }, (_, row) => {
    const shares = new Float32Array(right - left);
    for (let line = 0.5; line < LINES_PER_PIXEL; line++)
      for (const [from, to] of spansAt(edges, top + row + line / LINES_PER_PIXEL))
        for (let x = Math.floor(from); x < to; x++)
          shares[x - left]! += (Math.min(to, x + 1) - Math.max(from, x)) / LINES_PER_PIXEL;
    return shares;
  });
  return { left, top, rows };
}

const extent = (values: number[]) =>
  [Math.floor(Math.min(0, ...values)), Math.ceil(Math.max(0, ...values))] as const;

/** The stretches of a horizontal line that lie inside the outlines. */
function spansAt(edges: (readonly [Point, Point])[], y: number) {
  const crossings = edges
    .filter(([from, to]) => from[1] <= y !== to[1] <= y)
    .map(([[x0, y0], [x1, y1]]) => ({ x: x0 + ((y - y0) * (x1 - x0)) / (y1 - y0), turn: Math.sign(y1 - y0) }))
    .sort((a, b) => a.x - b.x);
  let winding = 0;
  return crossings.flatMap(({ x, turn }, i) =>
    (winding += turn) ? [[x, crossings[i + 1]!.x] as const] : [],
  );
}
