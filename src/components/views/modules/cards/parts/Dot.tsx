import { View } from 'react-native';

import { CurrentTheme } from '@/theme/CurrentTheme';

export function Dot({ size = 4, color = CurrentTheme.Theme.GREY }: { size?: number; color?: string }) {
  return <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }} />;
}
