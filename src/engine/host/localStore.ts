/** What this page cannot store for good lasts until it closes: private windows and embedded pages may refuse. */
const memory = new Map<string, string>();

/** Small texts that outlast the page. */
export const localStore = {
  get(key: string): string | null {
    try {
      return memory.get(key) ?? localStorage.getItem(key);
    } catch {
      return null;
    }
  },

  /** Whether the value will still be there after a reload. */
  set(key: string, value: string): boolean {
    try {
      localStorage.setItem(key, value);
      memory.delete(key);
      return true;
    } catch {
      memory.set(key, value);
      return false;
    }
  },

  remove(key: string): void {
    memory.delete(key);
    try {
      localStorage.removeItem(key);
    } catch {}
  },
};
