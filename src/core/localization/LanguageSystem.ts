import { reportError } from "@/core/diagnostics/reportError";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type LanguageKey, setCurrentLanguageKey } from "./currentLanguageKey";
import { addExportKeys } from "./exportKeys";
import { keepMissingKeys } from "./missingTranslationKeys";
import { setTexts, setTranslationsEnabled, type Texts, translationsEnabled } from "./translate";

export interface TextsLoader {
  /**
   * Returns a language's texts in one or more objects; a later one overrides the keys of those before
   * it.
   */
  load(key: LanguageKey): Promise<readonly Texts[]>;
}

/** The app's language. Only this class changes and stores it. */
export class LanguageSystem extends ChangeNotifier {
  /** Increases whenever texts change, so that all that was rendered with older ones renders again. */
  revision = 0;

  private wanted?: LanguageKey;

  constructor(
    private readonly loader: TextsLoader,
    private readonly preferences: Preferences,
  ) {
    super();
  }

  /** Loads the stored language, or `startLanguage` if there is none yet. */
  init(startLanguage: LanguageKey): Promise<void> {
    this.own(keepMissingKeys((keys) => addExportKeys(this.preferences, keys)));
    return this.speak(this.preferences.read("lang_code", startLanguage));
  }

  /** Changes the language and stores the choice. */
  async setAppLanguage(key: LanguageKey): Promise<void> {
    if (key === this.wanted) return;
    this.preferences.save("lang_code", key);
    this.preferences.save("locale", key);
    await this.speak(key);
  }

  /** Switches between texts and their keys, for testers. */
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
    // The player may have chosen another language while this one was loading.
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
