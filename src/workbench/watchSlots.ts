import { SLOT_KINDS, slots } from '@/navigation/slots';

export type SlotUse = ReturnType<typeof watchSlots>;

/** Every filled slot as "routes:LoginView", and from now on those whose code is asked for. */
export function watchSlots() {
  const filled: string[] = [];
  const used = new Set<string>();
  for (const kind of SLOT_KINDS) {
    const loaders = slots[kind] as Record<string, () => unknown>;
    for (const [key, load] of Object.entries(loaders)) {
      filled.push(`${kind}:${key}`);
      loaders[key] = () => {
        used.add(`${kind}:${key}`);
        return load();
      };
    }
  }
  return { filled, used };
}
