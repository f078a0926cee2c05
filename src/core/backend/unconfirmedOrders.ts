import type { Preferences } from "@/core/platform/Preferences";

const key = "OPEN_ORDERS";

/** Keeps the list short: players have checked older orders long ago. */
const maxOrders = 20;

let preferences: Preferences | undefined;

const read = () => preferences?.read(key, []) ?? [];

/**
 * Names of orders without a known outcome. Stored, since the app may be closed before the answer comes.
 */
export const unconfirmedOrders = {
  /** Sets where these names are stored. Without an argument, nothing is stored. */
  keepIn(next?: Preferences) {
    preferences = next;
  },

  has: (name: string): boolean => read().includes(name),

  set(name: string, isOpen: boolean) {
    const notes = read();
    if (isOpen === notes.includes(name)) return;
    const next = isOpen ? [...notes, name] : notes.filter((note) => note !== name);
    preferences?.save(key, next.slice(-maxOrders));
  },
};
