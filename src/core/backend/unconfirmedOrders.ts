import type { Preferences } from "@/core/platform/Preferences";

const key = "OPEN_ORDERS";

/** Older ones the player has long looked up. */
const maxOrders = 20;

let preferences: Preferences | undefined;

const read = () => preferences?.read(key, []) ?? [];

/** Orders of which the phone doesn't know how they ended. The app may end before the answer comes. */
export const unconfirmedOrders = {
  /** Without an argument, nothing is noted. */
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
