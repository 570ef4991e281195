import { StyleSheet, View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { buildSettings } from '@/core/state/buildSettings';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { AppImage } from './AppImage';
import { Glyph } from './Glyph';
import { IconButton } from './IconButton';
import { ImageWithAltText } from './ImageWithAltText';
import { ProfileAvatar } from './ProfileAvatar';
import { ThumbnailImage } from './ThumbnailImage';

const { Theme } = CurrentTheme;
const BROKEN = 'data:image/png;base64,AAAA';
const nothing = () => {};

export function ImagesGallery() {
  return (
    <>
      <Specimen title="Glyphs: sizes, colours, and arrows that follow the reading direction" layout="row">
        <Glyph name={AppImages.calendarSVG} size={16} />
        <Glyph name={AppImages.calendarSVG} />
        <Glyph name={AppImages.calendarSVG} size={32} color={Theme.PRIMARYCOLOR} />
        <Glyph name={AppImages.tickSVG} color={Theme.SUCCESS} />
        <Glyph name={AppImages.backSVG} directionSense />
        <Glyph name={AppImages.rightArrowSVG} directionSense />
        <Glyph name={AppImages.sendSVG} directionSense />
      </Specimen>

      <Specimen title="AppImage: pressable, busy, a drawing for a missing glyph, a picture" layout="row">
        <AppImage
          fontIcon
          source={AppImages.searchSVG}
          size={24}
          accessibilityLabel="Search"
          onPress={nothing}
        />
        <AppImage fontIcon source={AppImages.downloadSVG} size={24} showSpinner />
        <AppImage fontIcon source="unknown" svgName={IllustrationNames.searchEmptyVIEW} size={32} />
        <AppImage source={AppImages.placeholderImage} pictureStyles={styles.smallPicture} />
      </Specimen>

      <Specimen title="Avatars: initials" layout="row">
        <ProfileAvatar name="Asha Rao" />
        <ProfileAvatar name="Asha Devi Rao" size={64} shadow />
        <ProfileAvatar name="Wilma Wagner" size={40} avatarColor={Theme.ACCENTCOLOR} />
        <ProfileAvatar name="Asha" size={32} />
        <ProfileAvatar name="A Rao" size={24} />
      </Specimen>

      <Specimen title="Avatars: inverted, a picture that failed, and no initials" layout="row">
        <View style={styles.brand}>
          <ProfileAvatar name="Asha Rao" size={50} invert />
        </View>
        <ProfileAvatar name="Omar Haddad" size={50} profileImage={BROKEN} />
        <ImageWithAltText size={50} uri={BROKEN} />
      </Specimen>

      <Specimen title="ThumbnailImage: a picture, one that failed, with a shadow" layout="row">
        <ThumbnailImage
          source={AppImages.journeyPlaceholderImage}
          style={styles.card}
          borderRadius={styles.round}
        />
        <ThumbnailImage
          source={{ uri: BROKEN }}
          thumbnail={AppImages.pictureFrame}
          backgroundColor={Theme.INPUT_BOX_BACKGROUND}
          style={styles.card}
          borderRadius={styles.round}
        />
        <ThumbnailImage
          source={AppImages.placeholderImage}
          shadow
          style={styles.card}
          borderRadius={styles.round}
        />
      </Specimen>

      <Specimen title="A tinted picture, and one that is asked for with headers" layout="row">
        <AppImage renderOnlyIcon source={AppImages.emptyView} pictureStyles={styles.tinted} />
        <ThumbnailImage
          source={{
            uri: `${buildSettings.ASSET_STORE_URL}/img/covers/module-101.png`,
            headers: { 'X-Requested-With': 'XMLHttpRequest' },
          }}
          style={styles.smallPicture}
        />
      </Specimen>

      <Specimen title="IconButton">
        <View style={styles.corner}>
          <IconButton fontIcon source={AppImages.editSVG} accessibilityLabel="Write" onPress={nothing} />
        </View>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  tinted: { width: 56, height: 56, tintColor: Theme.PRIMARYCOLOR },
  smallPicture: { width: 80, height: 56, borderRadius: 4 },
  brand: { padding: 12, borderRadius: 8, backgroundColor: Theme.PRIMARYCOLOR },
  card: { width: 100, height: 70 },
  round: { borderRadius: 5 },
  corner: { height: 80, borderRadius: 8, backgroundColor: Theme.INPUT_BOX_BACKGROUND },
});
