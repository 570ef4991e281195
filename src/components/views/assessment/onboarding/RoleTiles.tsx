import { View } from 'react-native';

import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { OnboardingColors } from '@/theme/featureColors';

import type { OnboardingRole } from './OnboardingApi';

const COLUMNS = 3;

interface Props {
  /** Undefined while they load. */
  roles: OnboardingRole[] | undefined;
  chosen: OnboardingRole | undefined;
  onPress: (role: OnboardingRole) => void;
}

export function RoleTiles({ roles, chosen, onPress }: Props) {
  const rows = Array.from({ length: Math.ceil((roles?.length ?? 9) / COLUMNS) }, (_, row) => row);
  return (
    <View role="radiogroup" style={styles.grid}>
      {rows.map((row) => (
        <View key={row} style={styles.row}>
          {Array.from({ length: COLUMNS }, (_, column) => {
            const role = roles?.[COLUMNS * row + column];
            if (!roles) return <ShimmerView key={column} style={[styles.cell, styles.tile]} />;
            if (!role) return <View key={column} style={styles.cell} />;
            return <RoleTile key={column} role={role} isChosen={role === chosen} onPress={onPress} />;
          })}
        </View>
      ))}
    </View>
  );
}

interface TileProps {
  role: OnboardingRole;
  isChosen: boolean;
  onPress: (role: OnboardingRole) => void;
}

const RoleTile = ({ role, isChosen, onPress }: TileProps) => (
  <AppTouchable
    role="radio"
    aria-checked={isChosen}
    style={[styles.cell, styles.tile, isChosen && styles.chosen]}
    onPress={() => onPress(role)}
  >
    <IllustrationRenderer source={role.icon ?? null} stroke={Theme.BLACK} containerStyle={styles.icon} />
    <AppText type={TextType.SNORMAL} maxFontSizeMultiplier={1.4} numberOfLines={4} style={styles.name}>
      {role.role}
    </AppText>
    {isChosen && <IllustrationRenderer containerStyle={styles.mark} />}
  </AppTouchable>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  grid: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  cell: { flex: 1 },
  tile: {
    minHeight: 96,
    height: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 4,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: OnboardingColors.BORDER_ROLE_SELECTION,
    backgroundColor: Theme.WHITE,
  },
  chosen: { borderColor: Theme.PRIMARYCOLOR, backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.15) },
  icon: { height: 24, justifyContent: 'center' },
  name: { textAlign: 'center' },
  mark: { position: 'absolute', top: 6, end: 6 },
});
