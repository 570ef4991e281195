/** In the browser a picture is its own address, and nothing is stored. */
export function discardPicture(_uri: string) {}
