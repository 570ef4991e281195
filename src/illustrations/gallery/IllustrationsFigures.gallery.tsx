import { Specimen } from '@/components/gallery/Specimen';
import { DrawingCanvas } from '@/illustrations/DrawingCanvas';

import { figureStudies } from './figureStudies';

export function IllustrationsFiguresGallery() {
  return Object.entries(figureStudies).map(([name, drawing]) => (
    <Specimen key={name} title={name} layout="row">
      <DrawingCanvas drawing={drawing} width="100%" height={drawing.canvas[1]} />
    </Specimen>
  ));
}
