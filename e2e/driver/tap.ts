/**
 * For a click in a list that snaps. While the list moves, the click waits; otherwise it would scroll the list by
 * itself meanwhile, and turn to another card.
 */
export const TAP = { scroll: 'none' } as const;
