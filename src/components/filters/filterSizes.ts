/** The bar. At the bottom edge of a screen, add the safe area to its height and pad it by the same. */
export const FILTER_HEIGHT = 48;

/** A row of either column of the sheet. It grows only with a large font. */
export const FILTER_ITEM_HEIGHT = 50;
