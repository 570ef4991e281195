import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ShareLinkTooltip } from '@/components/tooltip/ShareLinkTooltip';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';

import { copyJourneyLink } from './myJourneys';

interface Props {
  journeyId: number;
  /** There while the hint at the glyph is due. Called once it shows. */
  onCopyHint?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Puts the glyph where the card has left room for it. */
  glyphStyle: StyleProp<ViewStyle>;
  onPress: () => void;
  /** Further buttons. Inside the touchable, a screen reader on iOS couldn't reach them. */
  buttons?: ReactNode;
  children: ReactNode;
}

/** A card that opens a journey, with the glyph that copies the journey's link. */
export function CopyableCard({
  journeyId,
  onCopyHint,
  style,
  glyphStyle,
  onPress,
  buttons,
  children,
}: Props) {
  return (
    <View style={[outlines.card, style]}>
      <AppTouchable testID={`journey-card-${journeyId}`} style={styles.face} onPress={onPress}>
        {children}
      </AppTouchable>
      {/* The key keeps "Copied!" from staying when a long list reuses the card. */}
      <ShareLinkTooltip
        key={journeyId}
        isTooltipDisplayed={!onCopyHint}
        setIsTooltipDisplayed={onCopyHint}
        tooltipMessage={texts().journey.copyLinkMessage}
        copyUrlOnPress={() => copyJourneyLink(journeyId)}
        childStyle={glyphStyle}
      />
      {buttons}
    </View>
  );
}

const styles = AppStyleSheet.create({
  face: {
    flexGrow: 1,
    gap: 8,
    padding: 12,
    overflow: 'hidden',
    borderRadius: outlines.card.borderRadius,
  },
});
