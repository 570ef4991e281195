/** True once the player may be drawn. Phones open the stand-in as a page, so there is nothing to wait for. */
export const useStandIn = (_standInUrl: string | undefined): boolean => true;
