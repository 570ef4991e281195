// Stands in for CommonStyles, which needs a device.
import { CurrentTheme } from '@/theme/CurrentTheme';

export const commonHeaderTintColor = CurrentTheme.Theme.APP_BAR_TINT_COLOR ?? CurrentTheme.Theme.WHITE;
