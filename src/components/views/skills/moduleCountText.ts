import { texts } from '@/language/texts';

/** "1 Module", "6 Modules", in the organisation's terms. */
export function moduleCountText(count: number) {
  const { module, modules } = texts().terms;
  return `${count} ${count === 1 ? module : modules}`;
}
