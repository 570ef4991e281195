import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';

import { CollapsingHeaderScrollView } from './CollapsingHeaderScrollView';

const PAGE = 'Scroll this text, and the picture above it shrinks to a bar. '.repeat(20);

export function CollapsingHeaderGallery() {
  const page = <AppText style={styles.page}>{PAGE}</AppText>;
  return (
    <>
      <Specimen title="With a long title and a description" layout="bleed">
        <View style={styles.frame}>
          <CollapsingHeaderScrollView
            title="Arbeitssicherheit und Gesundheitsschutz für Führungskräfte im Außendienst"
            description="For Everyone | Field Essentials | 6 Modules"
          >
            {page}
          </CollapsingHeaderScrollView>
        </View>
      </Specimen>
      <Specimen title="With a category" layout="bleed">
        <View style={styles.frame}>
          <CollapsingHeaderScrollView
            title="Leading a Team"
            categoryNameChild={<TagView text="Leadership Skills" />}
          >
            {page}
          </CollapsingHeaderScrollView>
        </View>
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({ frame: { height: 340 }, page: { padding: 16 } });
