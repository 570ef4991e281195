import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { CardPicture } from '@/components/views/modules/cards/parts/CardPicture';
import type { ContentCollection } from '@/models/collection/ContentCollection';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CollectionFacts, countsOf } from './CollectionFacts';

interface Props {
  collectionDetails: ContentCollection;
  /** Large and square, with the name and the figures on a band. */
  fromDetail?: boolean;
}

/** A collage with a place for each of the first three items, whether or not they have a picture. */
export function ContentCollectionImage({ collectionDetails: collection, fromDetail }: Props) {
  const count = collection.contentCount ?? 0;
  const look = fromDetail ? large : small;
  const picture = (index: number) => (
    <CardPicture address={count > 0 ? collection.contentImages?.[index] : undefined} style={look.picture} />
  );

  return (
    <View style={fromDetail && styles.withBand}>
      <View testID="collection-image-container" style={look.collage}>
        {picture(0)}
        {count === 2 && picture(1)}
        {count > 2 && (
          <View style={look.column}>
            {picture(1)}
            {picture(2)}
          </View>
        )}
      </View>
      {fromDetail && (
        <View style={styles.band}>
          <AppText role="heading" type={TextType.MBOLD} numberOfLines={4} style={styles.name}>
            {collection.name}
          </AppText>
          <CollectionFacts facts={countsOf(collection)} color={Theme.WHITE} />
        </View>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const small = AppStyleSheet.create({
  collage: { height: 100, flexDirection: 'row', gap: 4 },
  column: { width: 48, gap: 4 },
  picture: { flex: 1, borderRadius: 5, overflow: 'hidden' },
});

const large = AppStyleSheet.create({
  collage: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, flexDirection: 'row', gap: 2 },
  column: { width: '30%', gap: 2 },
  picture: { flex: 1 },
});

const styles = AppStyleSheet.create({
  withBand: { minHeight: 200, justifyContent: 'flex-end' },
  band: {
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.6),
  },
  name: { color: Theme.WHITE },
});
