let link: string | undefined;

/** In the browser a link arrives as "?link=". It leaves the address bar: it may hold secrets, and a reload is no new tap. */
export async function getLaunchLink(): Promise<string | undefined> {
  const address = new URL(location.href);
  if (address.searchParams.has('link')) {
    link = address.searchParams.get('link') || undefined;
    address.searchParams.delete('link');
    history.replaceState(history.state, '', address);
  }
  return link;
}

export function forgetLaunchLink() {
  link = undefined;
}
