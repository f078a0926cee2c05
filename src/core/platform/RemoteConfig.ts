import type { JsonObject } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { fetchRemoteValues } from "./fetchRemoteValues";
import { Preferences } from "./Preferences";
import { preferenceStore } from "./preferenceStore";

const valuesKey = "REMOTE_CONFIG";

/** Values younger than this, in milliseconds, aren't fetched again. */
const shortestInterval = 60_000;

/** Parameters that the operator can change without a new release of the app. */
export class RemoteConfig {
  private values: JsonObject;
  private fetchedAt = Number.NEGATIVE_INFINITY;
  private fetching?: Promise<void>;

  constructor(
    private readonly preferences: Preferences,
    /** Gives `undefined` if the build has no Firebase project. */
    private readonly fetchValues: () => Promise<JsonObject | undefined>,
  ) {
    this.values = preferences.readObject(valuesKey);
  }

  /** Empty for a parameter that doesn't exist. */
  readText(name: string): string {
    const value = Object.hasOwn(this.values, name) ? this.values[name] : undefined;
    return typeof value === "string" ? value : "";
  }

  /** False for a parameter that doesn't exist. */
  readFlag(name: string): boolean {
    return /^(1|true|t|yes|y|on)$/i.test(this.readText(name));
  }

  /** Fetches and stores the latest values. Never rejects: if it fails, the cached ones stay. */
  fetchAndActivate(): Promise<void> {
    this.fetching ??= this.fetch().finally(() => {
      this.fetching = undefined;
    });
    return this.fetching;
  }

  private async fetch() {
    if (Date.now() - this.fetchedAt < shortestInterval) return;
    try {
      const values = await this.fetchValues();
      if (!values) return;
      this.fetchedAt = Date.now();
      this.values = values;
      this.preferences.saveObject(valuesKey, values);
    } catch (error) {
      // An error of the server is reported; a phone that is offline is only logged.
      const isRefusal = error instanceof HttpError && error.status !== undefined;
      if (isRefusal) reportError(error, "remote configuration");
      else log("remote configuration", `Not fetched: ${error}`);
    }
  }
}

export const remoteConfig = new RemoteConfig(new Preferences(preferenceStore), fetchRemoteValues);
