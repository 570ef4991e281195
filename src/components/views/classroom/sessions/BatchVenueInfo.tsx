import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { directionsUrl, type Venue } from './directionsUrl';

interface Props extends Venue {
  textType?: TextType;
  containerStyle?: StyleProp<ViewStyle>;
  /** Turns web addresses in the venue's text into links. */
  linkify?: boolean;
}

/** Where a batch takes place: the room, the address, and the way there. */
export function BatchVenueInfo({ textType = TextType.SNORMAL, containerStyle, linkify, ...place }: Props) {
  const { venueYetToAnnounce, locationYetToAnnounce } = texts().classroom;
  const directions = directionsUrl(place);

  return (
    <View style={containerStyle}>
      <Row
        glyph={AppImages.building}
        text={place.venue}
        missingText={venueYetToAnnounce}
        textType={textType}
        linkify={linkify}
      />
      <View style={CommonStyles.flexRow}>
        <Row
          glyph={AppImages.location}
          text={place.location?.locationName}
          missingText={locationYetToAnnounce}
          textType={textType}
        />
        {directions && (
          <AppTouchable
            borderLessRipple
            aria-label={texts().classroom.directions}
            style={[CommonStyles.topBarButtonContainer, styles.directions]}
            onPress={() => void openLink(directions)}
          >
            <Glyph name={AppImages.mapDirection} color={Theme.CLASSROOM_COMPLETION_INFO_BORDER} />
          </AppTouchable>
        )}
      </View>
    </View>
  );
}

interface RowProps {
  glyph: GlyphName;
  text?: string | null;
  missingText: string;
  textType: TextType;
  linkify?: boolean;
}

function Row({ glyph, text, missingText, textType, linkify }: RowProps) {
  const color = text ? Theme.TEXTCOLORFOUR : Theme.WAITLIST_BORDER;
  return (
    <View style={styles.row}>
      <Glyph name={glyph} size={textType === TextType.XSNORMAL ? 14 : 16} color={color} />
      <AppText
        type={textType}
        numberOfLines={linesInLargeFont(2)}
        linkify={linkify}
        style={[styles.text, { color }]}
      >
        {text || missingText}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: 8, paddingVertical: 4 },
  text: { flex: 1 },
  // Its glyph ends where the texts do.
  directions: { marginVertical: -8, marginEnd: -10 },
});
