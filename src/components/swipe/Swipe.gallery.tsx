import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { Glyph } from '@/components/images/Glyph';
import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { SwipeableRow } from './SwipeableRow';
import { useOneOpenRow } from './useOneOpenRow';

const { Theme } = CurrentTheme;
const tell = (text: string) => showNotice({ text, duration: 'short' });

export function SwipeGallery() {
  const { onOpen, closeOpenRow } = useOneOpenRow();

  const action = (label: string, glyph: GlyphName, backgroundColor: string) => (
    <AppTouchable
      aria-label={label}
      style={[styles.action, { backgroundColor }]}
      onPress={() => {
        tell(label);
        closeOpenRow();
      }}
    >
      <Glyph name={glyph} size={20} color={Theme.WHITE} />
    </AppTouchable>
  );
  const pin = action('Pin', AppImages.pinSVG, Theme.WARNING);
  const remove = action('Delete', 'delete', Theme.ALERT);
  const row = { isSwipeEnable: true, onOpen };

  return (
    <>
      <Specimen title="Drag a row sideways, or reach its action with the Tab key" layout="bleed">
        <View>
          <SwipeableRow
            itemKey={1}
            {...row}
            item={<Item title="Asha Rao" text="See you in the session" />}
            right={pin}
          />
          <SwipeableRow
            itemKey={2}
            {...row}
            item={
              <Item
                title="Arbeitssicherheitsunterweisung"
                text="Ihre Teilnahmebescheinigung für die jährliche Arbeitssicherheitsunterweisung steht bereit."
              />
            }
            right={remove}
          />
          <SwipeableRow
            itemKey={3}
            {...row}
            item={<Item title="Both sides" text="Pin or delete" />}
            left={pin}
            right={remove}
          />
          <SwipeableRow
            itemKey={4}
            isSwipeEnable={false}
            item={<Item title="Switched off" text="Stays put" />}
            right={pin}
          />
        </View>
      </Specimen>

      <Specimen title="The in-app browser" layout="row">
        <AppButton
          buttonNeutral
          title="Open a page"
          onPress={() => InAppBrowser.openUrl('https://example.com', {}, () => tell('Page closed'))}
        />
        <AppButton
          buttonNeutral
          title="Open a script"
          onPress={() => InAppBrowser.openUrl('javascript:alert(1)')}
        />
      </Specimen>
    </>
  );
}

function Item({ title, text }: { title: string; text: string }) {
  return (
    <AppTouchable style={styles.item} onPress={() => tell(`Opened ${title}`)}>
      <AppText type={TextType.SEMIBOLD}>{title}</AppText>
      <AppText type={TextType.SNORMAL} style={styles.text}>
        {text}
      </AppText>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  item: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: AppStyleSheet.hairlineWidth,
    borderBottomColor: Theme.PALEGREY,
    backgroundColor: Theme.WHITE,
  },
  text: { color: Theme.NEUTRALCOLOR },
  action: { width: 60, alignItems: 'center', justifyContent: 'center' },
});
