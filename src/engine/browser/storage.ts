/** Texts that the device keeps for this page. Where the player or the host forbids that, nothing is there. */
export const storage = {
  get(key: string): string | undefined {
    try {
      return localStorage.getItem(key) ?? undefined;
    } catch {
      return undefined;
    }
  },

  set(key: string, value: string) {
    try {
      localStorage.setItem(key, value);
    } catch {
      // Blocked or full: the value is gone with the page.
    }
  },

  remove(key: string) {
    try {
      localStorage.removeItem(key);
    } catch {
      // Blocked: there is nothing to remove.
    }
  },
};
