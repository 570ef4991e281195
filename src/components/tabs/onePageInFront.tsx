import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { keepsItsPages } from '@/platform/direction/sideways';
import { inert } from '@/platform/focus/inert';

/** Props for a navigator of tabs, whose other pages stand beside the one in front, where nobody may reach them. */
export const onePageInFront = {
  style: keepsItsPages,
  screenLayout: ({ children }: PropsWithChildren) => <Page>{children}</Page>,
};

const Page = ({ children }: PropsWithChildren) => (
  <View style={CommonStyles.flex} {...inert(!useIsFocused())}>
    {children}
  </View>
);
