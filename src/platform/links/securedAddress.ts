/** This machine or another one in the room: names without a domain, ".local" and ".localhost" ones, and numbers. */
const IN_THE_ROOM =
  /^http:\/\/(?:[^./:?#]+|[^/:?#]+\.local(?:host)?|\d+(?:\.\d+){3}|\[[^\]]+\])(?:[/:?#]|$)/i;

/**
 * Phones load nothing over plain http, unless it is near, like the sandbox. Most old addresses have the same at https.
 * All that loads an address here goes through this.
 */
export const securedAddress = (address: string) =>
  IN_THE_ROOM.test(address) ? address : address.replace(/^http:/i, 'https:');
