import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontFamily, FontSizes } from '@/theme/fonts';

import { AppStyleSheet } from './AppStyleSheet';

const { Theme } = CurrentTheme;

export const statusBarColor = Theme.STATUS_BAR_COLOR ?? Theme.PRIMARYCOLOR;
export const commonHeaderTintColor = Theme.APP_BAR_TINT_COLOR ?? Theme.WHITE;
export const commonHeaderBackgroundColor = Theme.PRIMARYCOLOR;

export const EMPTY_VIEW_SVG_HEIGHT = 150;
export const EMPTY_VIEW_SVG_WIDTH = 150;
export const EMPTY_VIEW_ICON_HEIGHT = 60;
export const EMPTY_VIEW_ICON_WIDTH = 60;
export const EMPTY_VIEW_FONT_ICON_SIZE = 60;
export const DASHBOARD_BOTTOM_MARGIN = 10;
export const APP_BUTTON_HEIGHT = 42;
export const APP_BUTTON_HORIZONTAL_PADDING = 20;
export const APP_BUTTON_BORDER_RADIUS = 4;
export const APP_BUTTON_SECONDARY_BORDER_RADIUS = APP_BUTTON_HEIGHT / 2;
/** The least width and height that a finger can be asked to hit. */
export const TOUCH_TARGET = 44;
/** Where a column stops growing on tablets and in wide windows. */
export const READING_WIDTH = 640;

/** For what takes the keyboard's focus and shows it in another way, or is no control at all. */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;

const centeredContent = { alignItems: 'center', justifyContent: 'center' } as const;

const tintedCircle = (size: number) => ({
  ...centeredContent,
  width: size,
  height: size,
  borderRadius: size / 2,
  backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.05),
});

export const CommonStyles = AppStyleSheet.create({
  flex: { flex: 1 },
  // Spelled out: in the browser `flex: 0` would shrink the view to nothing.
  noFlex: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
  flexRow: { flexDirection: 'row' },
  flexRowReverse: { flexDirection: 'row-reverse' },
  flexColumn: { flexDirection: 'column' },
  centered: { flex: 1, ...centeredContent },
  alignCentered: { alignItems: 'center' },

  fullWidth: { width: '100%' },
  readingColumn: { width: '100%', maxWidth: READING_WIDTH, alignSelf: 'center' },
  fullHeight: { height: '100%' },
  deviceHeightWidth: { width: AppStyleSheet.calcWidth(0), height: AppStyleSheet.calcHeight(0) },
  absolutePositionOnly: { position: 'absolute' },
  relativePosition: { position: 'relative' },

  noDisplay: { display: 'none' },
  noOverflow: { overflow: 'hidden' },
  zeroOpacity: { opacity: 0 },
  hideShadow: { boxShadow: 'none', elevation: 0 },

  alertColor: { color: Theme.ALERT },
  successColor: { color: Theme.SUCCESS },
  loginAlertColor: { color: Theme.WHITE },
  updateColor: { color: Theme.TEXTCOLORWHITE ?? Theme.SUCCESS },

  bgColor: { backgroundColor: Theme.BACKGROUNDCOLOR },
  shadowView: { boxShadow: `0 1px 6px ${Theme.SHADOW_COLOR}` },

  headerStyle: {
    backgroundColor: Theme.APP_BAR_COLOR ?? Theme.PRIMARYCOLOR,
    elevation: 0,
    borderBottomWidth: 0,
  },
  headerTitleStyle: {
    color: Theme.APP_BAR_TINT_COLOR ?? Theme.WHITE,
    fontFamily: FontFamily.BOLD,
    fontSize: FontSizes.NORMAL,
    letterSpacing: -0.4,
    android: { fontWeight: 'normal' },
  },
  topBarButtonContainer: { width: TOUCH_TARGET, height: TOUCH_TARGET, ...centeredContent },

  /** Around what a form asks for. */
  fieldBox: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER,
    backgroundColor: Theme.WHITE,
    overflow: 'hidden',
  },

  emptyViewMargin: { marginTop: 40, marginBottom: 30 },
  emptyViewContainer: { padding: 20 },
  emptyViewContainerWhite: { padding: 20, backgroundColor: Theme.WHITE },
  emptyIconContainer: tintedCircle(80),
  emptyIconRowContainer: tintedCircle(50),
  emptyText: { color: Theme.TEXTCOLORFIVE, marginTop: 10 },

  webViewLoaderStyle: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 },
  chatNotification: { position: 'absolute', top: -5, end: -4 },
});
