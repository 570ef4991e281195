type Listener = (...args: unknown[]) => void;

/** What Expo's native modules and shared objects are made of. */
export class Emitter {
  private readonly listening = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    this.listening.set(name, (this.listening.get(name) ?? new Set()).add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }

  removeListener(name: string, listener: Listener) {
    this.listening.get(name)?.delete(listener);
  }

  removeAllListeners(name: string) {
    this.listening.delete(name);
  }

  listenerCount(name: string) {
    return this.listening.get(name)?.size ?? 0;
  }

  emit(name: string, ...args: unknown[]) {
    for (const listener of [...(this.listening.get(name) ?? [])]) listener(...args);
  }

  release() {
    this.listening.clear();
  }
}
