import { View, type ViewProps } from 'react-native';

import { texts } from '@/language/texts';

/** Around what stands in for a page on its way. A screen reader hears that it loads, in place of the blocks. */
export const WaitingView = (props: ViewProps) => (
  <View accessible role="progressbar" aria-label={texts().common.fetchingView.loadingText} {...props} />
);
