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
  /** The brand's name in remote configuration and in the configuration service. */
  readonly brand: string;
  readonly appVersion: string;
  readonly files: TemporaryFiles;
  readonly remoteConfig: Pick<RemoteConfig, "readText">;
  /**
   * Whether this build has a Firebase project, whose remote configuration can hold the site
   * configuration.
   */
  readonly hasRemoteDocuments: boolean;
  /** Settles when remote configuration has its newest values, or can't get them. */
  readonly fetchRemoteConfig: () => Promise<unknown>;
  readonly httpGetJson: HttpClient["getJson"];
  readonly serviceUrl: string;
  /** The site configuration that the app was built with. */
  readonly builtIn: JsonObject;
}

/** How long `applyNewest` waits for the newest site configuration, in milliseconds. */
const timeout = 10_000;

/**
 * Loads the brand's site configuration, a JSON document. An invalid one is reported, and neither used
 * nor stored.
 */
export class SiteConfigLoader {
  /**
   * Whether the site configuration in use was fetched since the app started. One stored earlier may be
   * outdated, and name a backend that has moved.
   */
  isNewest = false;
  /**
   * The request in flight. On a slow connection it may outlast the timeout: the next call then takes its
   * answer.
   */
  private fetching?: Promise<JsonObject | undefined>;
  private readonly cachePath: string;

  constructor(private readonly sources: SiteConfigSources) {
    this.cachePath = `config/config_${sources.appVersion}.json`;
  }

  /**
   * Applies the site configuration that an earlier start stored, so that start-up needs no network.
   * Without one, applies the newest, or else the built-in one. Never rejects: at worst every value has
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
   * Fetches and applies the newest site configuration. Returns false if nothing changes: it didn't
   * arrive in time, is the same, or `isWanted` leaves it to the next start.
   */
  async applyNewest(isWanted = (_next: SiteConfig) => true): Promise<boolean> {
    const newest = await this.fetchInTime();
    if (!newest) return false;
    const hasChanged = JSON.stringify(newest) !== JSON.stringify(siteConfigJson());
    if (hasChanged && !isWanted(parseSiteConfig(newest))) return false;
    if (hasChanged) setSiteConfigJson(newest);
    this.isNewest = true;
    return hasChanged;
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

  /**
   * Fetches the newest site configuration and stores it for the next start, even after the timeout.
   * `undefined` if it can't be fetched or is invalid.
   */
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
   * Reads the site configuration from Firebase's remote configuration, unless the parameter
   * `use_config_from_firebase` is false for this brand. Without a Firebase project, it always comes from
   * the configuration service.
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

/** Unlike `JSON.parse`, never quotes the text in its error: it may contain keys. */
function decodeObject(text: string): JsonObject {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch {}
  if (!isJsonObject(value)) throw new SyntaxError("A JSON object was expected.");
  return value;
}

const logFailure = (what: string) => (error: unknown) => log("SiteConfig", `${what}: ${error}`);
