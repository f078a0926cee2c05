import type { JsonObject } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { reportError } from "@/core/diagnostics/reportError";
import type { HttpClient } from "@/core/http/HttpClient";
import type { RemoteConfig } from "@/core/platform/RemoteConfig";
import type { TemporaryFiles } from "@/core/platform/temporaryFiles";
import { after } from "@/core/time/timers";
import { isJsonObject } from "../parsing/isJsonObject";
import { schemaError } from "../parsing/schemas";
import { isUnsafeSocket } from "./isUnsafeSocket";
import { boolean } from "./settingSchemas";
import { parseSiteConfig, type SiteConfig, setSiteConfigJson, siteConfigJson } from "./siteConfig";

export interface SiteConfigSources {
  /** The name under which remote configuration and the configuration service know the brand. */
  readonly brand: string;
  readonly appVersion: string;
  readonly files: TemporaryFiles;
  readonly remoteConfig: Pick<RemoteConfig, "readText">;
  /** Whether the app has a project whose remote configuration can hold documents. */
  readonly hasRemoteDocuments: boolean;
  /** Settles when remote configuration has its newest values, or can't get them. */
  readonly fetchRemoteConfig: () => Promise<unknown>;
  readonly httpGetJson: HttpClient["getJson"];
  readonly serviceUrl: string;
  /** The document that the app was built with. */
  readonly builtIn: JsonObject;
}

/** How long the first start of a version waits for the newest document, in milliseconds. */
const timeout = 10_000;

/** Finds the brand's document at start-up. One with a fault is reported, never used and never kept. */
export class SiteConfigLoader {
  /** Whether the document in force has come since this start. What an older one names may be gone. */
  isNewest = false;
  /** A slow line may need longer than anyone waits. Then the next who asks takes this answer. */
  private fetching?: Promise<JsonObject | undefined>;
  private readonly cachePath: string;

  constructor(private readonly sources: SiteConfigSources) {
    this.cachePath = `config/config_${sources.appVersion}.json`;
  }

  /**
   * Puts the document in force that the last start left behind, so that start-up needs no network;
   * the first time the newest one, or else the built-in one. Never fails: at worst every value keeps
   * its default.
   */
  async loadSiteConfig() {
    if ((await this.applyCache()) || (await this.applyNewest())) return;
    try {
      setSiteConfigJson(this.sources.builtIn);
    } catch (error) {
      reportError(error, "built-in site configuration");
    }
  }

  /**
   * Puts the newest document in force. False when that changes nothing: it can't be had in time, it's the
   * same, or it isn't wanted before the next start.
   */
  async applyNewest(isWanted = (_next: SiteConfig) => true): Promise<boolean> {
    const newest = await this.fetchInTime();
    if (!newest) return false;
    const isNews = JSON.stringify(newest) !== JSON.stringify(siteConfigJson());
    if (isNews && !isWanted(parseSiteConfig(newest))) return false;
    if (isNews) setSiteConfigJson(newest);
    this.isNewest = true;
    return isNews;
  }

  private async applyCache(): Promise<boolean> {
    const { files } = this.sources;
    try {
      const text = await files.read(this.cachePath);
      const document = text === undefined ? {} : decodeObject(text);
      if (isEmpty(document)) return false;
      setSiteConfigJson(document);
      return true;
    } catch (error) {
      reportError(error, "cached site configuration");
      await files.delete(this.cachePath).catch(logFailure("Error deleting config file"));
      return false;
    }
  }

  private saveCache(document: JsonObject): Promise<void> {
    return this.sources.files
      .write(this.cachePath, JSON.stringify(document))
      .catch(logFailure("Error saving config to file"));
  }

  private fetchInTime(): Promise<JsonObject | undefined> {
    return new Promise((resolve) => {
      const stopWaiting = after(timeout, () => resolve(undefined));
      this.fetchDocument().then(resolve).finally(stopWaiting);
    });
  }

  /** The newest document if it can be had and has no fault. The next start finds it, however late it is. */
  private fetchDocument(): Promise<JsonObject | undefined> {
    this.fetching ??= this.fetchChecked().finally(() => {
      this.fetching = undefined;
    });
    return this.fetching;
  }

  private async fetchChecked(): Promise<JsonObject | undefined> {
    const document = await this.fetchUnchecked().catch(logFailure("Error fetching config"));
    if (!document || isEmpty(document)) return undefined;
    try {
      if (isUnsafeSocket(parseSiteConfig(document).corvex.url)) {
        throw schemaError("corvex.url", "an encrypted address");
      }
    } catch (error) {
      reportError(error, "newest site configuration");
      return undefined;
    }
    await this.saveCache(document);
    return document;
  }

  /**
   * Takes the brand's own parameter of remote configuration, unless another one says no to that. Without
   * a project, there's the configuration service alone.
   */
  private async fetchUnchecked(): Promise<JsonObject> {
    const { brand, remoteConfig, hasRemoteDocuments, fetchRemoteConfig } = this.sources;
    const isFetched = fetchRemoteConfig();
    if (!hasRemoteDocuments) return this.fetchFromService();
    await isFetched;
    const name = "use_config_from_firebase";
    const isThere = decodeObject(remoteConfig.readText(name))[brand];
    const isWanted = boolean(true)(isThere, `${name}.${brand}`);
    return isWanted ? decodeObject(remoteConfig.readText(brand)) : this.fetchFromService();
  }

  private async fetchFromService(): Promise<JsonObject> {
    const { appVersion, brand, httpGetJson, serviceUrl } = this.sources;
    const url = `${serviceUrl}/api/v1/zqmr/realms/master/partners/${brand}/configs/${appVersion}`;
    const { status, data } = await httpGetJson(url, { isRedacted: true });
    if (status !== 200) throw new Error(`Failed to fetch config. Status code: ${status}`);
    if (!data) throw new Error("Config is empty");
    const answer = typeof data === "string" ? decodeObject(data) : data;
    if (!isJsonObject(answer) || answer.code !== "successful")
      throw new Error("Config fetch error");
    return isJsonObject(answer.response) && isJsonObject(answer.response.config)
      ? answer.response.config
      : {};
  }
}

const isEmpty = (document: JsonObject) => Object.keys(document).length === 0;

/** Tells nothing of a broken text, unlike the decoder: it may hold keys. */
function decodeObject(text: string): JsonObject {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {}
  if (!isJsonObject(value)) throw new SyntaxError("A JSON object was expected.");
  return value;
}

const logFailure = (what: string) => (error: unknown) => log("SiteConfig", `${what}: ${error}`);
