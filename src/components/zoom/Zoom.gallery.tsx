import { Specimen } from '@/components/gallery/Specimen';
import { SvgImage } from '@/components/images/SvgImage';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { ZoomView } from './ZoomView';

const BOX = { width: 280, height: 200 };
const DRAWING = { width: 150, height: 150 };

export function ZoomGallery() {
  const drawing = <SvgImage source={IllustrationNames.pugVIEW} {...DRAWING} />;
  return (
    <>
      <Specimen title="Pinch or tap twice">
        <ZoomView box={BOX} content={DRAWING}>
          {drawing}
        </ZoomView>
      </Specimen>
      <Specimen title="Higher than its box: it scrolls">
        <ZoomView
          box={BOX}
          content={{ ...DRAWING, height: 3 * DRAWING.height }}
          maxZoom={4}
          doubleTapZoom={4}
        >
          {drawing}
          {drawing}
          {drawing}
        </ZoomView>
      </Specimen>
    </>
  );
}
