import { ActionSheetIOS } from 'react-native';

import type { ShowActionSheet } from './ShowActionSheet';

/** The system's list of choices. Only iOS has one. */
export const showActionSheet: ShowActionSheet = (cancelText, actions, title) =>
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title,
      options: [cancelText, ...actions.map(({ text }) => text)],
      cancelButtonIndex: 0,
      destructiveButtonIndex: actions.flatMap(({ isDestructive }, index) => (isDestructive ? index + 1 : [])),
    },
    (chosen) => actions[chosen - 1]?.onPress(),
  );
