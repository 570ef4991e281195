import { RefreshControl } from 'react-native';

import type { PullToRefreshProps } from './PullToRefreshProps';

export function PullToRefresh({
  color,
  backgroundColor,
  label: _onlyForMice,
  ...control
}: PullToRefreshProps) {
  return (
    <RefreshControl
      {...control}
      colors={[color]}
      tintColor={color}
      progressBackgroundColor={backgroundColor}
    />
  );
}
