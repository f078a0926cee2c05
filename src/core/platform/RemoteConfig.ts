import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { httpPostJson } from "@/core/http/httpPostJson";
import { type FirebaseProject, firebaseProject } from "./firebaseProject";
import { Preferences } from "./Preferences";
import { preferenceStore } from "./preferenceStore";
import { randomBytes } from "./randomBytes";
import { readSecret, saveSecret } from "./secureStore";

interface Dependencies {
  readonly project: FirebaseProject;
  readonly preferences: Preferences;
  readonly secureStore: {
    readSecret(key: string): Promise<string | null>;
    saveSecret(key: string, value: string): Promise<void>;
  };
  readonly postJson: HttpClient["postJson"];
  /** Values of parameters that were never fetched. */
  readonly defaults: Readonly<Record<string, string>>;
}

const valuesKey = "REMOTE_CONFIG";
const installationKey = "FIREBASE_INSTALLATION";
const installationsUrl = (projectId: string) =>
  `https://firebaseinstallations.googleapis.com/v1/projects/${projectId}/installations`;
const parametersUrl = "https://firebaseremoteconfig.googleapis.com/v1";
const sdkVersion = "w:rivolo-1";

/** Parameters that the operator can change without a new release of the app. */
export class RemoteConfig {
  private values: JsonMap;

  constructor(private readonly uses: Dependencies) {
    this.values = uses.preferences.readMap(valuesKey);
  }

  /** Empty for a parameter that doesn't exist. */
  readText(name: string): string {
    const { defaults } = this.uses;
    const value = Object.hasOwn(this.values, name) ? this.values[name] : undefined;
    if (typeof value === "string") return value;
    return (Object.hasOwn(defaults, name) ? defaults[name] : undefined) ?? "";
  }

  /** False for a parameter that doesn't exist. */
  readFlag(name: string): boolean {
    return /^(1|true|t|yes|y|on)$/i.test(this.readText(name));
  }

  /** Gets the newest values and puts them in force, for the next start too. Does nothing without a project. */
  async fetchAndActivate() {
    const { projectId, appId } = this.uses.project;
    if (!projectId) return;
    const { fid, token } = await this.signIn();
    const url = `${parametersUrl}/projects/${projectId}/namespaces/firebase:fetch`;
    const { entries } = await this.post(url, {
      sdk_version: sdkVersion,
      app_instance_id: fid,
      app_instance_id_token: token,
      app_id: appId,
    });
    // No entries: nobody has published any parameter.
    this.values = isMap(entries) ? entries : {};
    this.uses.preferences.saveMap(valuesKey, this.values);
  }

  /** Each installed app has a name of its own at Firebase, and proves it with a token that soon ends. */
  private async signIn(): Promise<JsonMap> {
    const known = await this.uses.secureStore.readSecret(installationKey);
    if (!known) return this.signUp();
    try {
      return await this.renewToken(JSON.parse(known));
    } catch (error) {
      // Firebase forgets apps that it hasn't seen for long.
      const isForgotten = error instanceof HttpError && [401, 404].includes(error.status ?? 0);
      if (isForgotten) return this.signUp();
      throw error;
    }
  }

  private async renewToken({ fid, refreshToken }: JsonMap): Promise<JsonMap> {
    const { projectId, appId } = this.uses.project;
    const { token } = await this.post(
      `${installationsUrl(projectId)}/${fid}/authTokens:generate`,
      { installation: { appId, sdkVersion } },
      { authorization: `FIS_v2 ${refreshToken}` },
    );
    return { fid, token };
  }

  private async signUp(): Promise<JsonMap> {
    const { project, secureStore } = this.uses;
    const { projectId, appId } = project;
    const url = installationsUrl(projectId);
    const request = { fid: newInstallationId(), authVersion: "FIS_v2", appId, sdkVersion };
    const { fid = request.fid, refreshToken, authToken } = await this.post(url, request);
    await secureStore.saveSecret(installationKey, JSON.stringify({ fid, refreshToken }));
    return { fid, token: isMap(authToken) ? authToken.token : undefined };
  }

  private async post(url: string, body: JsonMap, proof = {}): Promise<JsonMap> {
    const headers = {
      "Content-Type": "application/json",
      "x-goog-api-key": this.uses.project.apiKey,
      ...proof,
    };
    const { data } = await this.uses.postJson(url, body, { headers });
    if (!isMap(data)) throw new TypeError("Firebase answered with something else than a map.");
    return data;
  }
}

export const remoteConfig = new RemoteConfig({
  project: firebaseProject,
  preferences: new Preferences(preferenceStore),
  secureStore: { readSecret, saveSecret },
  postJson: httpPostJson,
  // Brands that aren't named here find their site configuration in a parameter of their name.
  defaults: { use_config_from_firebase: '{"rivolo": false}' },
});

/** 22 letters of base 64 whose first four bits are 0111. */
function newInstallationId(): string {
  const bytes = randomBytes(17);
  bytes[0] = 0b0111_0000 | ((bytes[0] ?? 0) & 0b1111);
  const text = btoa(String.fromCharCode(...bytes));
  return text.replaceAll("+", "-").replaceAll("/", "_").slice(0, 22);
}
