export interface ContentItem {
  /** Rich text: it may hold HTML and pictures. */
  itemText: string;
  items?: unknown[];
}

/** The text of a question or of one of its options. */
export class QuizQuestionContentItem implements ContentItem {
  itemText: string;
  items: unknown[];

  constructor(json: Partial<ContentItem> = {}) {
    this.itemText = json.itemText || '';
    this.items = json.items || [];
  }

  /** The name by which the server's question format knows this class; minifying mustn't change it. */
  getConstructor() {
    return 'QuizQuestionContentItem';
  }
}
