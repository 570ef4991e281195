import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Module } from '@/models/module/Module';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { TodoCounts } from './todoService';

const KINDS = [
  { type: ModuleTypes.SELFPACED, count: 'selfPacedModuleCount', glyph: AppImages.modulesSVG },
  { type: ModuleTypes.LIVE, count: 'liveModuleCount', glyph: AppImages.publicVibe },
  { type: ModuleTypes.MOOC, count: 'moocModuleCount', glyph: AppImages.globe },
  { type: ModuleTypes.CLASSROOM, count: 'iltModuleCount', glyph: AppImages.whiteboardSVG },
] as const;

/** A tile for each kind of module. Without counts, the same tiles wait for their numbers. */
export function TodoCountTiles({ counts }: { counts?: TodoCounts }) {
  const names = Module.getModuleTypesAndNames();
  return (
    <View style={styles.tiles}>
      {KINDS.map(({ type, count, glyph }) => (
        <View key={type} accessible style={styles.tile}>
          <View style={styles.top}>
            <View
              style={[
                styles.disc,
                { backgroundColor: addAlphaToColor(Module.getModuleBackgroundColorByType(type), 0.25) },
              ]}
            >
              <Glyph name={glyph} size={22} color={Theme.TEXTCOLOR} />
            </View>
            {counts ? (
              <AppText type={TextType.XXXLBOLD}>{counts[count] ?? 0}</AppText>
            ) : (
              <ShimmerView width={32} style={styles.waiting} />
            )}
          </View>
          <AppText style={styles.name}>
            {names.find(({ moduleType }) => moduleType === type)?.pluralTypeName}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    gap: 12,
    padding: 16,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: Theme.BORDER2,
    backgroundColor: Theme.WHITE,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  waiting: { height: 24 },
  name: { color: Theme.GREY3 },
});
