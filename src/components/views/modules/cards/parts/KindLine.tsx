import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { useLoadFailure } from '@/components/images/useLoadFailure';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The foot of a card on offer: who it comes from, or without a logo what it is. */
export function KindLine({ name, logo }: { name: string; logo?: string }) {
  const { isMissing, onError } = useLoadFailure(logo);
  // Some kinds have no name.
  if (isMissing && !name) return null;
  return (
    <View style={styles.kind}>
      {isMissing ? (
        <AppText type={TextType.SBOLD} numberOfLines={linesInLargeFont(1)} style={styles.name}>
          {name}
        </AppText>
      ) : (
        <Picture
          source={{ uri: logo }}
          resizeMode="contain"
          accessibilityLabel={name || undefined}
          style={styles.logo}
          onError={onError}
        />
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  kind: {
    marginTop: 'auto',
    minHeight: 38,
    justifyContent: 'center',
    paddingVertical: 6,
    borderTopWidth: 1,
    borderTopColor: Theme.PALEGREY,
  },
  logo: { width: '100%', height: 25 },
  name: { textAlign: 'center', color: Theme.NEUTRALCOLOR },
});
