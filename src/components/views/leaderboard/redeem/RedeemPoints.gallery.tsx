import { Specimen } from '@/components/gallery/Specimen';
import { emptyFn } from '@/core/base/emptyFn';
import type { Navigator } from '@/core/navigateTo';

import { RedeemDesigns } from './redeemDesigns';
import { RedeemPointsView } from './RedeemPointsView';

/** Chance decides which of them a learner sees. */
export function RedeemPointsGallery() {
  return (
    <Specimen title="Points to redeem" layout="bleed">
      {RedeemDesigns.map((_, design) => (
        <RedeemPointsView
          key={design}
          design={design}
          navigation={NOWHERE}
          availablePoints={1250}
          redeemedPoints={1}
          conversionFactor={0.3}
          onBack={emptyFn}
        />
      ))}
    </Specimen>
  );
}

const NOWHERE: Navigator = { dispatch: emptyFn, getState: () => undefined, getParent: () => undefined };
