import type { Disposer } from "@/core/state/Disposer";

type KeepKeys = (keys: ReadonlySet<string>) => void;

/**
 * Keys without a text that were requested since the app started; the translation service is asked for
 * them.
 */
export const missingTranslationKeys = new Set<string>();

let keep: KeepKeys | undefined;
let isKeeping = false;

/** Sets the callback that stores missing keys. Without one, as in most tests, none are collected. */
export function keepMissingKeys(next: KeepKeys): Disposer {
  missingTranslationKeys.clear();
  keep = next;
  return () => {
    keep = undefined;
  };
}

/** Batched: all keys that one render misses are stored together, in a microtask. */
export function reportMissingTranslationKey(key: string) {
  if (!keep || missingTranslationKeys.has(key)) return;
  missingTranslationKeys.add(key);
  if (isKeeping) return;
  isKeeping = true;
  queueMicrotask(() => {
    isKeeping = false;
    keep?.(missingTranslationKeys);
  });
}
