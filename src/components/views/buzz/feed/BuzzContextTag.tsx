import { View } from 'react-native';

import { ImageWithAltText } from '@/components/images/ImageWithAltText';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { BuzzPost } from '@/models/buzz/BuzzPost';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The module in which a post was written. */
export function BuzzContextTag({ post }: { post: BuzzPost }) {
  return (
    <View style={styles.bar}>
      <ImageWithAltText size={32} uri={post.contextImage} thumbnail={AppImages.placeholderImage} />
      <AppText testID="contextName" type={TextType.MSEMIBOLD} numberOfLines={1} style={styles.name}>
        {post.contextName}
      </AppText>
    </View>
  );
}

const { PRIMARYCOLOR } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  bar: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: PRIMARYCOLOR,
  },
  name: { flex: 1, color: whiteIfVisibleOn(PRIMARYCOLOR) },
});
