import type { TemporaryFiles } from "./temporaryFiles";

// The browser preview has no files: each is an entry of the local storage, its time before its text.

const keyOf = (path: string) => `temporary:${path}`;

const readEntry = (path: string) => /^(\d+)\n(.*)$/s.exec(localStorage.getItem(keyOf(path)) ?? "");

export const temporaryFiles: TemporaryFiles = {
  async read(path) {
    return readEntry(path)?.[2];
  },

  async write(path, text) {
    localStorage.setItem(keyOf(path), `${Date.now()}\n${text}`);
  },

  async readWriteTime(path) {
    const time = readEntry(path)?.[1];
    return time === undefined ? undefined : Number(time);
  },

  async delete(path) {
    localStorage.removeItem(keyOf(path));
  },
};
