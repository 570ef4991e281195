/** The attribute also takes all that is inside out of the Tab key's order. */
export const inert = (isInert: boolean) => ({ 'aria-hidden': isInert, inert: isInert });
