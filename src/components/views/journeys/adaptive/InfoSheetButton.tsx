import { useRef } from 'react';

import { DynamicHeightModalView } from '@/components/dialogs/DynamicHeightModalView';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

const SHEET = { backdropOpacity: 0.3, backdropColor: CurrentTheme.Theme.BLACK };

/** The information glyph that explains a recommendation on a sheet. */
export function InfoSheetButton({ text }: { text: string }) {
  const sheet = useRef<ModalHandle>(null);
  return (
    <>
      <AppTouchable
        borderLessRipple
        aria-label={texts().common.infoText}
        hitSlop={hitSlopFor(18)}
        onPress={() => sheet.current?.open()}
      >
        <Glyph name={AppImages.information} size={18} color={CurrentTheme.Theme.ALERT} />
      </AppTouchable>
      <DynamicHeightModalView ref={sheet} modalProps={SHEET}>
        <AppText style={styles.text}>{text}</AppText>
      </DynamicHeightModalView>
    </>
  );
}

const styles = AppStyleSheet.create({ text: { paddingHorizontal: 24, paddingBottom: 24 } });
