/** There are no maps: their place says the name of the venue. */
export const PlaceMap = undefined;
