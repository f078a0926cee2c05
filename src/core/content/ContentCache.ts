import type { Json } from "@/core/backend/protocol";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import type { Preferences } from "@/core/platform/Preferences";

/**
 * Stores lists of content as received, so that the app can show them when it starts again, before the
 * first answer.
 */
export class ContentCache {
  constructor(private readonly preferences: Preferences) {}

  /** `undefined` if nothing is stored in the current language. */
  read(name: string): readonly Json[] | undefined {
    const { language, items } = this.preferences.readObject(keyOf(name));
    return language === currentLanguageKey() && Array.isArray(items) ? items : undefined;
  }

  save(name: string, items: readonly Json[]) {
    this.preferences.saveObject(keyOf(name), { language: currentLanguageKey(), items });
  }
}

const keyOf = (name: string) => `CMS_LAST_${name}`;
