import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonStyles } from '@/components/styles/CommonStyles';

import { ActivityHeader, HEADER_HEIGHT } from './ActivityHeader';

interface Props {
  activityName: string;
  onBack: () => void;
  children: ReactNode;
}

/** For what stands in a player's place: the loader, a failure. It must never be a dead end. */
export function UnderHeader({ activityName, onBack, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={CommonStyles.flex}>
      <ActivityHeader show activityName={activityName} onBack={onBack} />
      <View style={[CommonStyles.flex, { marginTop: top + HEADER_HEIGHT }]}>{children}</View>
    </View>
  );
}
