import { currentFlavor } from "@/core/brand/currentFlavor";
import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import type { HttpClient } from "@/core/http/HttpClient";
import type { Preferences } from "@/core/platform/Preferences";
import { runningPlatform } from "@/core/platform/runningPlatform";
import type { TemporaryFiles } from "@/core/platform/temporaryFiles";
import { isJsonObject } from "../parsing/isJsonObject";
import type { LanguageKey } from "./currentLanguageKey";
import { loadExportKeys } from "./exportKeys";
import type { Texts } from "./translate";
import { translationProjectLanguage } from "./translationProjectLanguage";

/** The texts bundled with the app. */
export interface BuiltInTexts {
  /** The fallback for keys that have no text in the player's language. */
  readonly english: Texts;
  /** Other languages by their code, each loaded when it is chosen. */
  readonly others: Readonly<Record<string, () => Promise<Texts>>>;
}

export interface TranslationSources {
  readonly builtIn: BuiltInTexts;
  readonly files: TemporaryFiles;
  readonly httpPostJson: HttpClient["postJson"];
  readonly preferences: Preferences;
}

const longestAge = 30 * 60 * 1000;

/** The app's projects at the translation service. */
const projects = [8, 6];

/**
 * Returns a language's texts without waiting for the network: those bundled with the app, and the cached
 * export of the translation service. A stale cache is refreshed in the background, for the next load.
 */
export class RemoteTranslationsLoader {
  constructor(private readonly sources: TranslationSources) {}

  /**
   * Returns a language's texts in one or more objects; a later one overrides the keys of those before
   * it.
   */
  async load(key: LanguageKey): Promise<readonly Texts[]> {
    const language = translationProjectLanguage(key);
    const [builtIn, cached] = await Promise.all([
      this.loadBundledTranslations(language),
      this.readTranslationCache(language),
    ]);
    // Not awaited: the new texts are for the next load.
    if (await this.isCacheOld(language)) this.refreshTranslationCache(language);
    return cached ? [...builtIn, cached] : builtIn;
  }

  private async loadBundledTranslations(language: string): Promise<readonly Texts[]> {
    const { english, others } = this.sources.builtIn;
    const texts = Object.hasOwn(others, language) ? await others[language]?.() : undefined;
    return texts ? [english, texts] : [english];
  }

  /** Deletes a corrupt cache file: it would fail at every start. */
  private async readTranslationCache(language: string): Promise<Texts | undefined> {
    const { files } = this.sources;
    const path = cachePath(language);
    try {
      const text = await files.read(path);
      if (text === undefined) return undefined;
      const texts = readTexts(JSON.parse(text));
      if (texts) return texts;
    } catch (error) {
      logFailure(error);
    }
    await files.delete(path).catch(logFailure);
    return undefined;
  }

  /** A missing cache counts as old. */
  private async isCacheOld(language: string): Promise<boolean> {
    const time = await this.sources.files.readWriteTime(cachePath(language)).catch(logFailure);
    return Date.now() - (time ?? 0) > longestAge;
  }

  /** On any failure the last cache stays. */
  private async refreshTranslationCache(language: string) {
    try {
      const texts = await this.fetchTranslationExport(language);
      if (texts) await this.sources.files.write(cachePath(language), JSON.stringify(texts));
    } catch (error) {
      logFailure(error);
    }
  }

  private async fetchTranslationExport(language: string): Promise<Texts | undefined> {
    const { httpPostJson, preferences } = this.sources;
    const { partner, translationTool } = siteConfig();
    if (!translationTool.url) return undefined;
    const project = `${translationTool.url}/api/private/v1/${language}/export/projects`;
    const answer = await httpPostJson(
      `${project}/${translationTool.accessToken}/partners/${partner.id}`,
      buildTranslationExportBody(loadExportKeys(preferences)),
      {
        headers: {
          "Content-Type": "application/json",
          Accept: "*/*",
          Referer: `nalvori_${runningPlatform}_${currentFlavor().name}`,
          Connection: "keep-alive",
        },
      },
    );
    return readTexts(answer.data);
  }
}

const cachePath = (language: string) => `translations/${language}.json`;

const buildTranslationExportBody = (keys: readonly string[]) => ({
  related_projects: projects.map((project) => ({ project, keys })),
  last_export_date: exportTimestamp(new Date()),
});

/** "2026-03-07 09:05:00", by the phone's clock. */
const exportTimestamp = (now: Date) =>
  `${dateFormatPattern(now, "yearMonthDay")} ${dateFormatPattern(now, "timeWithSeconds")}`;

function logFailure(error: unknown): undefined {
  log("Translations", String(error));
}

/**
 * Reads texts from parsed JSON, also from nested objects, and leaves out all other values. `undefined`
 * if there are no texts.
 */
function readTexts(document: unknown): Texts | undefined {
  if (!isJsonObject(document)) return undefined;
  const texts = Object.entries(document).flatMap(([segment, value]) => {
    const text = typeof value === "string" ? value : readTexts(value);
    return text === undefined ? [] : [[segment, text] as const];
  });
  return texts.length > 0 ? Object.fromEntries(texts) : undefined;
}
