/*
 * Keeps values in memory by store id, so stores created with the same id share them. A store
 * without an id gets the undefined key, and a missing value reads as undefined.
 */
import { jest } from "@jest/globals";
import type { createMMKV as create } from "react-native-mmkv";

/** Stored values, by the store's id. */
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
