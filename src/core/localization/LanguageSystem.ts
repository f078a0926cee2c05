import { reportError } from "@/core/diagnostics/reportError";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type LanguageKey, setCurrentLanguageKey } from "./currentLanguageKey";
import { addExportKeys } from "./exportKeys";
import { keepMissingKeys } from "./missingTranslationKeys";
import { setTexts, setTranslationsEnabled, type Texts, translationsEnabled } from "./translate";

export interface TextsLoader {
  /** The documents of a language; where two hold the same key, the later one wins. */
  load(key: LanguageKey): Promise<readonly Texts[]>;
}

/** Says which language the app speaks. Nobody else changes it or stores it. */
export class LanguageSystem extends ChangeNotifier {
  /** Another number at each change of texts: what was drawn under an older one is out of date. */
  revision = 0;

  private wanted?: LanguageKey;

  constructor(
    private readonly loader: TextsLoader,
    private readonly preferences: Preferences,
  ) {
    super();
  }

  /** Speaks the language of the last run, or this one when there was none. */
  init(startLanguage: LanguageKey): Promise<void> {
    this.own(keepMissingKeys((keys) => addExportKeys(this.preferences, keys)));
    return this.speak(this.preferences.read("lang_code", startLanguage));
  }

  /** Changes the language, for this run and the next ones. */
  async setAppLanguage(key: LanguageKey): Promise<void> {
    if (key === this.wanted) return;
    this.preferences.save("lang_code", key);
    this.preferences.save("locale", key);
    await this.speak(key);
  }

  /** Shows keys in place of texts, and texts again. */
  toggleLocalizationDebug() {
    setTranslationsEnabled(!translationsEnabled());
    this.redraw();
  }

  private async speak(key: LanguageKey) {
    this.wanted = key;
    let documents: readonly Texts[] | undefined;
    try {
      documents = await this.loader.load(key);
    } catch (error) {
      reportError(error, "texts of a language");
    }
    // The player may have chosen another one meanwhile.
    if (this.wanted !== key || this.isDisposed) return;
    setCurrentLanguageKey(key);
    if (documents) setTexts(...documents);
    this.redraw();
  }

  private redraw() {
    this.revision += 1;
    this.notify();
  }
}
