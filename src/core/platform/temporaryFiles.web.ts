import type { TemporaryFiles } from "./temporaryFiles";

// Browsers have no files: each is a local storage entry, which begins with the time.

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
