import type { Sent } from '@/models/module/ModuleJson';

export const TYPE = { TEXT: 1, IMAGE: 2, VIDEO: 3, AUDIO: 4 } as const;

export interface ItemContent {
  htmlContent?: string;
  type?: 'question' | 'option';
  /** The items of one option share it, and so do the partners of a match. */
  group?: string;
  matchEntityType?: 'source' | 'target';
  isVertical?: boolean;
  thumbnailConsumableUrl?: string;
}

/** A text, picture, video or sound on a card. A match answer sends these back whole. */
export interface FlashcardPageItem {
  pageItemId: number;
  itemSequence: number;
  itemType?: number;
  itemContent: ItemContent | null;
  isNew: boolean;
  itemMediaResource: string;
  consumableMediaResourceUrl: string;
}

export type FlashcardPageItemJson = Sent<
  Omit<FlashcardPageItem, 'itemContent'> & { itemContent: ItemContent | string }
>;

/** Throws when the content is a text that is no JSON. */
export const readPageItem = (json: FlashcardPageItemJson, position: number): FlashcardPageItem => ({
  pageItemId: json.pageItemId || Date.now() + position,
  itemSequence: json.itemSequence || 0,
  itemType: json.itemType ?? undefined,
  itemContent:
    (typeof json.itemContent === 'string' ? JSON.parse(json.itemContent || 'null') : json.itemContent) ??
    null,
  isNew: json.isNew || false,
  itemMediaResource: json.itemMediaResource || '',
  consumableMediaResourceUrl: json.consumableMediaResourceUrl || '',
});

export const groupOf = (item?: FlashcardPageItem) => item?.itemContent?.group;
