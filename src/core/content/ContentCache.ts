import type { Json } from "@/core/backend/protocol";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import type { Preferences } from "@/core/platform/Preferences";

/** Keeps lists of content as they came, so that the next run has them before any answer. */
export class ContentCache {
  constructor(private readonly preferences: Preferences) {}

  /** Nothing when there was no answer in this language. */
  read(name: string): readonly Json[] | undefined {
    const { language, items } = this.preferences.readObject(keyOf(name));
    return language === currentLanguageKey() && Array.isArray(items) ? items : undefined;
  }

  save(name: string, items: readonly Json[]) {
    this.preferences.saveObject(keyOf(name), { language: currentLanguageKey(), items });
  }
}

const keyOf = (name: string) => `CMS_LAST_${name}`;
