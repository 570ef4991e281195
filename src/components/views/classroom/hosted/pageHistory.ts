/** A page that the learner has come to inside a partner's course. */
export interface Visited {
  url: string;
  canGoBack: boolean;
}

/** The course's own pages and the exchanges of a single sign-on are no place to go back to. */
export function withPage(history: Visited[], page: Visited, courseUrl: string): Visited[] {
  const isCourse = page.url.startsWith(courseUrl.split('/#', 1)[0]!);
  const isSkipped = isCourse || page.url.endsWith('/ACS.do') || page.url === history.at(-1)?.url;
  return isSkipped ? history : [...history, page];
}

/** Whether the press of "back" stays inside the course, and what is left of the history after it. */
export function stepBack(history: Visited[]): { history: Visited[]; isInside: boolean } {
  if (history.length > 1 && !history.at(-1)?.canGoBack) return { history, isInside: false };
  return { history: history.slice(0, -1), isInside: history.length > 1 };
}
