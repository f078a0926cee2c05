import type { TextStore } from "./Preferences";

/** Storage that outlives a reload. Each of the browser's tabs has its own. */
export const reloadStore: TextStore = {
  getString: (key) => sessionStorage.getItem(key) ?? undefined,
  set: (key, value) => sessionStorage.setItem(key, value),
  remove: (key) => sessionStorage.removeItem(key),
};
