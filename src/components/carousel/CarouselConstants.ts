/** Sizes and durations (ms) that the players' cards, their header and footer and the photo views share. */
export const CarouselConstants = {
  /** Taken off the height of the first and of the last card. */
  FIRST_ITEM_PADDING: 10,
  /** Taken off the height of every card between them. */
  LAST_ITEM_PADDING: 10,
  DIFFERENCE_BETWEEN_CARDS: 10,
  /** How much of the neighbouring cards shows, half above and half below. */
  CARD_VISIBILITY_AREA: 30,
  THUMB_SIZE: 44,
  /** Room above the first card for the player's header. */
  HEADER_OFFSET: 35,
  /** Room below the last card for the player's footer. */
  FOOTER_OFFSET: 45,
  /** How far the list must move before its direction is decided anew. */
  DIRECTION_OFFSET: 20,
  CAROUSEL_HORIZONTAL_PADDING: 20,
  TOP_OFFSET_FOR_TIMER: 40,
  /** The ends of the thumb's track, from the safe area's edges. */
  TOP_MARGIN_SCROLL_BAR: 60,
  BOTTOM_MARGIN_SCROLL_BAR: 94,
  ACTIVE_CARD_SCALE: 1,
  NORMAL_SCALE: 0.7,
  /** The hidden and the shown thumb. */
  THUMB_TRANSLATE_X: 100,
  THUMB_INITIAL_TRANSLATE_X: 0,
  /** The slide of the header and of the footer. */
  ANIMATION_DURATION: 300,
  /** Stillness before the thumb slides out. */
  DELAY_ANIMATION_DURATION: 4000,
  THUMB_SHOW_DURATION: 50,
  HIDE_THUMB_PAGE_DURATION: 450,
} as const;

/** UP is back towards the first card. */
export const SCROLL_DIRECTION = { UP: 1, DOWN: 2, UN_DETERMINED: 3 } as const;

export type ScrollDirection = (typeof SCROLL_DIRECTION)[keyof typeof SCROLL_DIRECTION];

/** The slow zoom of a flashcard's picture, each way. */
export const FLASHCARD_SCALE_ANIMATION = { SCALE_DURATION: 13_000, SCALE_FROM: 1, SCALE_TO: 1.3 } as const;
