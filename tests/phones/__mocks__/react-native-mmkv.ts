import { jest } from "@jest/globals";
import type { createMMKV as create } from "react-native-mmkv";

/** What the app keeps, by the store's name. */
const stores = new Map<string | undefined, Map<string, unknown>>();

export const createMMKV = jest.fn((options: Parameters<typeof create>[0]) => {
  const values = stores.get(options?.id) ?? new Map<string, unknown>();
  stores.set(options?.id, values);
  return {
    getString: (key: string) => values.get(key),
    set: (key: string, value: unknown) => void values.set(key, value),
    remove: (key: string) => values.delete(key),
  };
});
