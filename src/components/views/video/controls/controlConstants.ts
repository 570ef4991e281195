/** Times are milliseconds. */
export const VIDEO_ALL_CONTROLS = {
  BUTTON_CONTAINER: 50,
  OVERLAY_AUTO_HIDE_DURATION: 2000,
  SHOW_OVERLAY_DURATION: 450,
  HIDE_OVERLAY_DURATION: 350,
};

export const PLAYBACK = {
  DOUBLE_TAP_WITHIN: 300,
  FORWARD_BACKWARD_TRIGGER_DELAY: 1000,
  /** In seconds. */
  SKIP_DURATION: 10,
};

export const SEEK_BAR = {
  MARGIN_HORIZONTAL: 70,
  TRACK_HEIGHT: 5,
  THUMB_SIZE: 20,
  HIT_SLOP_HEIGHT: 40,
  VIDEO_DURATION_AUTO_HIDE: 250,
  APPEAR_ANIMATION: 450,
  /** Of the touch area's lower edge, above the safe area: clear of the footer. */
  BOTTOM: 66,
};
