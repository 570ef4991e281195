import { useNavigation } from '@react-navigation/native';

import { Specimen } from '@/components/gallery/Specimen';
import { BuzzPostActionContextTypes } from '@/models/codes/buzzCodes';

import { SharedContentCard } from './SharedContentCard';

export function SharedContentGallery() {
  const navigation = useNavigation();
  return (
    <Specimen title="Shared content">
      <SharedContentCard
        title="Reading a Water Report"
        description="What hardness, chlorine and nitrate mean for the device that you install."
        actionContext={BuzzPostActionContextTypes.MODULE}
        contextId={101}
        navigation={navigation}
      />
      <SharedContentCard
        title="Arbeitssicherheitsunterweisungen für Führungskräfte im Außendienst"
        description={'Eine Vorschau, die sich nicht öffnen lässt. '.repeat(4)}
      />
      <SharedContentCard title="Without a description" />
    </Specimen>
  );
}
