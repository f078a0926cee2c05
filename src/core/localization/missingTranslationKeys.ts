import type { Disposer } from "@/core/state/Disposer";

type KeepKeys = (keys: ReadonlySet<string>) => void;

/** The keys without a text that this run has met, for the translation service to add. */
export const missingTranslationKeys = new Set<string>();

let keep: KeepKeys | undefined;
let isKeeping = false;

/** Says who keeps the missing keys from now on. Until then, as in most tests, nobody reports any. */
export function keepMissingKeys(next: KeepKeys): Disposer {
  missingTranslationKeys.clear();
  keep = next;
  return () => {
    keep = undefined;
  };
}

/** Returns at once: the keys that one draw misses are kept together, after it. */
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
