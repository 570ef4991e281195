/** Out of the address bar: it may hold secrets, and a reload is no new tap. */
export function takeFromAddress(name: string) {
  const address = new URL(location.href);
  const value = address.searchParams.get(name);
  if (value === null) return undefined;
  address.searchParams.delete(name);
  history.replaceState(history.state, '', address);
  return value;
}
