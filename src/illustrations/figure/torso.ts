import { angleOf, type Layer, mapPath, oval, pair } from './geometry';
import { bones, type Joint, shortened } from './limb';
import type { Skeleton } from './skeleton';
import { mix, tones } from './tones';

// Across in hundredths of a head, down in hundredths of the spine.

const HEMS = { tee: 92, sweater: 95, shirt: 84, jacket: 104 };

/** How loosely a top sits at the waist, in heads. */
const EASE = { tee: 0.015, sweater: 0.04, shirt: 0, jacket: 0.05 };

export function torsoLayers(skeleton: Skeleton): Layer[] {
  const { person, build, narrowing, trunk } = skeleton;
  const [lit, shade] = tones(person.top.color);
  const [shoulder, waist, hip] = [build.shoulders, build.waist + EASE[person.top.style], build.hips].map(
    (half) => Math.round(half * narrowing * 100),
  ) as [number, number, number];
  const neck = Math.round(build.neck * 100);
  const hem = person.bottom?.style === 'skirt' && person.top.style !== 'jacket' ? 72 : HEMS[person.top.style];
  const edge = Math.round(waist + (hip + 3 - waist) * Math.min(1, (hem - 68) / 22));
  const flank = `C${shoulder - 6} 42 ${waist} 52 ${waist} 64C${waist} 71 ${edge} ${Math.min(hem - 2, 80)} ${edge} ${hem}`;
  const half = `M-1 -3L${neck} -3Q${neck + 8} 2 ${shoulder - 18} 6Q${shoulder - 2} 9 ${shoulder - 4} 24${flank}Q${edge / 2} ${hem + 3} -1 ${hem + 3}Z`;
  const shaded = `M${shoulder - 4} 24${flank}L${edge - 20} ${hem + 2}C${waist - 15} 72 ${waist - 12} 46 ${shoulder - 20} 26Z`;
  const mirrored = mapPath(half, ([x, y]) => [-x, y]);

  return [
    // The halves wind against each other: in one path, their overlap would be a hole.
    { d: mapPath(half, trunk), color: lit, isEdge: true },
    { d: mapPath(mirrored, trunk), color: lit, isEdge: true },
    { d: mapPath(shaded, trunk), color: shade },
    ...frontLayers(skeleton, hem),
  ];
}

/** The neck, and what the top has down its middle. */
function frontLayers(skeleton: Skeleton, hem: number): Layer[] {
  const { person, build, head, turn, trunk, narrowing } = skeleton;
  const { style, color, under, tie } = person.top;
  const [lit, shade] = tones(color);
  const [shirt, shirtShade] = tones(under ?? (style === 'jacket' ? '#fff' : color));
  const width = build.neck / 0.17;
  const onChest = (d: string) =>
    mapPath(d, ([x, y]) =>
      trunk([x * width * (y > 0 ? narrowing : 1) + turn * Math.min(22, Math.max(0, y + 2) * 1.1), y]),
    );
  const fill = (d: string, fillColor: string): Layer => ({ d: onChest(d), color: fillColor });
  const line = (d: string, lineColor: string, size: number): Layer => ({
    ...fill(d, lineColor),
    width: head * size,
  });
  const hasCollar = style === 'shirt' || style === 'jacket' || under !== undefined;
  const neckline = hasCollar
    ? 'M-17 -4L17 -4L15 2L0 9.5L-15 2Z'
    : 'M-17 -4L17 -4C24 0 16 9 0 9C-16 9 -24 0 -17 -4Z';

  const cloth = {
    tee: [],
    sweater: [line('M-20 -2C-25 6 -12 11 0 11C12 11 25 6 20 -2', shade, 0.06)],
    shirt: [line(`M0 12L0 ${hem}`, shade, 0.025)],
    jacket: [
      fill('M-21 -3L21 -3Q22 30 0 58Q-22 30 -21 -3Z', shirt),
      fill(pair('M19 -4L27 0L33 16L26 20L31 25L0 62Q19 28 19 -4Z') + oval(6, 68, 3.2, 1.8), shade),
      line(`M0 60L0 84Q2 98 12 ${hem + 1}`, shade, 0.025),
    ],
  }[style];
  const collar = pair('M17 -7L22 -2Q22 8 14 16L0 10Q15 4 17 -7Z');

  return [
    ...cloth,
    ...neckLayers(skeleton, onChest(neckline)),
    fill(hasCollar ? mapPath(collar, ([x, y]) => [x * 0.98, y * 1.08 + 1.2]) : '', shirtShade),
    ...(tie
      ? [
          fill('M-4 15L4 15L9 48L0 57L-9 48Z', tones(tie)[0]),
          fill('M0 9L7 13L4 18L-4 18L-7 13Z', tones(tie)[1]),
        ]
      : []),
    fill(hasCollar ? collar : '', mix(under || style === 'jacket' ? shirt : lit, '#fff', 0.35)),
  ];
}

function neckLayers({ person, build, head, trunk, skull, look }: Skeleton, neckline: string): Layer[] {
  const [skin, shade] = tones(person.skin);
  const radius = build.neck * head;
  const top = skull([look * 2, 28]);
  const neck: Joint[] = [
    [top, radius * 0.92],
    [trunk([0, -1]), radius],
  ];
  return [
    { d: bones(neck), color: skin, isEdge: true },
    { d: neckline, color: skin },
    // The chin's shadow, which falls further on the right.
    { d: bones(shortened(neck, 0.76), angleOf(top, trunk([0, -1])) + 104), color: shade },
  ];
}
