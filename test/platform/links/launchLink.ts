let link: string | undefined;

/** The link that the next start is opened with. */
export function setLaunchLink(next: string | undefined) {
  link = next;
}

export const getLaunchLink = async () => link;

export const forgetLaunchLink = () => setLaunchLink(undefined);
