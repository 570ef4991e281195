/*
 * Turns a name from the command line into the drawings to show, each with a caption and a sample
 * that gives size and colours. Figure studies are tried first, then a whole contact sheet, then
 * samples that use the name as their source, and last a bare key. A name that fits nothing ends in
 * an error.
 */
import type { Drawing, Family } from '@/illustrations/Drawing';
import { type DrawnKey, findDrawing } from '@/illustrations/findDrawing';
import { captionOf, type Sample } from '@/illustrations/gallery/Sample';

export interface Subject {
  caption: string;
  drawing: Drawing;
  sample: Sample;
}

/** A family's sheet, the figure studies or one of them, or a key. */
export function findSubjects(name: string): Subject[] {
  // Loaded only now: the sheets read the theme, which is chosen first.
  const { contactSheets } = require('@/illustrations/gallery/contactSheets') as {
    contactSheets: Record<string, Sample[]>;
  };
  const { figureStudies } = require('@/illustrations/gallery/figureStudies') as { figureStudies: Family };

  const studies = Object.entries(figureStudies).filter(([study]) => name === 'figures' || name === study);
  if (studies.length)
    return studies.map(([caption, drawing]) => ({ caption, drawing, sample: atOwnSize(drawing) }));

  // A key can be on several sheets or in several samples, and each one gives a subject of its own.
  const samples =
    contactSheets[name] ??
    Object.values(contactSheets)
      .flat()
      .filter(({ source }) => source === name);
  if (samples.length)
    return samples.map((sample) => ({
      caption: captionOf(sample),
      drawing: drawingOf(sample.source),
      sample,
    }));

  // The cast checks nothing; a mistyped name is caught by the error in drawingOf.
  const drawing = drawingOf(name as DrawnKey);
  return [{ caption: `${name} (on no sheet)`, drawing, sample: atOwnSize(drawing) }];
}

/**
 * For drawings without a sample: one pixel per canvas unit, and no colours set.
 */
const atOwnSize = ({ canvas: [width, height] }: Drawing): Sample => ({ source: undefined, width, height });

function drawingOf(key: DrawnKey | undefined) {
  const drawing = findDrawing(key);
  if (!drawing)
    throw new Error(`There is no drawing "${key}". Drawings go by the values of IllustrationNames.`);
  return drawing;
}
