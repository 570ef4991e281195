import { Specimen } from '@/components/gallery/Specimen';
import { AppText, TextType } from '@/components/text/AppText';
import { KEYS_WITHOUT_DRAWING } from '@/illustrations/findDrawing';

import { ContactSheet } from './ContactSheet';
import { contactSheets, type SheetName } from './contactSheets';

export function IllustrationsGallery() {
  return (
    <>
      {(Object.keys(contactSheets) as SheetName[]).map((family) => (
        <ContactSheet key={family} family={family} />
      ))}
      <Specimen title="Without a drawing">
        <AppText type={TextType.SNORMAL}>{KEYS_WITHOUT_DRAWING.join(', ')}</AppText>
      </Specimen>
    </>
  );
}
