import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { fontScale } from '@/components/text/fontScale';

import { PersonName } from './PersonName';

interface Props {
  name?: string | null;
  userName?: string | null;
  /** At the end of the row, or below the name where the font is too large for both. */
  children: ReactNode;
}

/** The head of a card about one person. */
export const PersonRow = ({ name, userName, children }: Props) => (
  <View style={[styles.row, fontScale() > 1.4 && styles.stacked]}>
    <View style={styles.person}>
      <ProfileAvatar size={40} name={name} />
      <PersonName name={name} userName={userName} />
    </View>
    {children}
  </View>
);

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  person: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
  },
});
