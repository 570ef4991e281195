import { View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

const CELLS = [0, 1, 2, 3];

/** Pictures of a journey's first four steps. */
export const JourneyImageMosaic = ({ images }: { images: string[] }) => (
  <View style={styles.mosaic}>
    {CELLS.map((cell) => (
      <ThumbnailImage
        key={cell}
        source={images[cell] ? { uri: images[cell] } : AppImages.journeyPlaceholderImage}
        thumbnail={AppImages.journeyPlaceholderImage}
        style={styles.picture}
      />
    ))}
  </View>
);

const styles = AppStyleSheet.create({
  mosaic: {
    width: '35%',
    maxWidth: 130,
    aspectRatio: 1,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: CurrentTheme.Theme.PALEGREY,
  },
  picture: { width: '50%', height: '50%' },
});
