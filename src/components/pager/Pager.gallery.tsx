import { useState } from 'react';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Pager } from './Pager';

const { Theme } = CurrentTheme;
const COLORS = [Theme.PRIMARYCOLOR, Theme.ACCENTCOLOR, Theme.SUCCESS];
const SLIDES = ['Learn wherever you are', 'Follow your progress', 'Earn certificates'];
const BANNERS = ['Safety week starts on Monday', 'New: leading a team', 'Tell us what you think'];

export function PagerGallery() {
  const [slide, setSlide] = useState(0);
  return (
    <>
      <Specimen title={`From first to last: slide ${slide + 1}`} layout="bleed">
        <Pager
          testID="slides"
          items={SLIDES}
          renderPage={renderPage}
          onIndexChange={setSlide}
          dotColor={Theme.PRIMARYCOLOR}
          activeDotColor={Theme.ACCENTCOLOR}
          style={styles.tall}
        />
      </Specimen>
      <Specimen title="In a loop">
        <Pager testID="banners" loop items={BANNERS} renderPage={renderPage} style={styles.tall} />
      </Specimen>
      <Specimen title="Turning every five seconds">
        <Pager loop turnEveryMs={5000} items={BANNERS} renderPage={renderPage} />
      </Specimen>
      <Specimen title="Narrower pages, at the same slide as the first pager" layout="bleed">
        <Pager
          items={SLIDES}
          index={slide}
          swipes={false}
          pageWidthIn={(width) => 0.8 * width}
          renderPage={renderPage}
          renderIndicator={() => null}
        />
      </Specimen>
      <Specimen title="A single page, as high as its content">
        <Pager loop turnEveryMs={5000} items={BANNERS.slice(0, 1)} renderPage={renderPage} />
      </Specimen>
    </>
  );
}

function renderPage(text: string, { index }: { index: number }) {
  const backgroundColor = COLORS[index]!;
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <AppText type={TextType.LSEMIBOLD} style={{ color: readableOn(backgroundColor) }}>
        {text}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  tall: { height: 210 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
