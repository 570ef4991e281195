import { accountTexts } from './english/accountTexts';
import { activityTexts } from './english/activityTexts';
import { discoveryTexts } from './english/discoveryTexts';
import { managerTexts } from './english/managerTexts';
import { moduleTexts } from './english/moduleTexts';
import { rewardTexts } from './english/rewardTexts';
import { sharedTexts } from './english/sharedTexts';
import { skillTexts } from './english/skillTexts';
import { socialTexts } from './english/socialTexts';

/**
 * The built-in English texts, and the ground under every downloaded pack. Published packs address
 * them by these keys, so a key keeps its spelling. "%name%" is a placeholder, "{term_module_1}" and
 * "{term_module_n}" are the organisation's singular and plural word. A blank at the edge of a text
 * is meant: the screen joins it with other words.
 */
export const DefaultLanguagePack = {
  ...sharedTexts,
  ...accountTexts,
  ...moduleTexts,
  ...activityTexts,
  ...skillTexts,
  ...discoveryTexts,
  ...socialTexts,
  ...managerTexts,
  ...rewardTexts,
};

export type LanguagePack = typeof DefaultLanguagePack;
