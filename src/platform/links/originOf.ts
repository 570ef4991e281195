// Stricter than a browser: an address that parsers could read in two ways has no origin here.
const WEB_ADDRESS = /^(https?):\/\/(?:[^\s/\\?#]*@)?([a-z\d._-]+|\[[\da-f:]+\])(?::(\d*))?(?:[/?#]|$)/;
const DEFAULT_PORTS: Record<string, number> = { http: 80, https: 443 };

/** Scheme, host and port of an http or https address, spelled as a page's `location.origin` spells them. */
export function originOf(address: string): string | undefined {
  const [, scheme, host, port] = WEB_ADDRESS.exec(address.trim().toLowerCase()) ?? [];
  if (!scheme) return undefined;
  const isDefaultPort = !port || Number(port) === DEFAULT_PORTS[scheme];
  return isDefaultPort ? `${scheme}://${host}` : `${scheme}://${host}:${Number(port)}`;
}

/** The origins of some addresses, each once. What is no web address is left out. */
export const originsOf = (addresses: readonly string[]): string[] => [
  ...new Set(addresses.flatMap((address) => originOf(address) ?? [])),
];
