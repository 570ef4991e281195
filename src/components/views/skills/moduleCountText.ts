import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';

/** "1 Module", "6 Modules", in the organisation's terms. */
export function moduleCountText(count: number) {
  const { module, modules } = texts().terms;
  return `${count} ${CurrentLanguage.stringTemplateParser(count === 1 ? module : modules)}`;
}
