/*
 * Fetches a Firebase project's parameters in two steps: it signs in for a token, then posts that
 * token with the installation's id. A stored installation only renews its token; without one, or
 * if Firebase no longer knows it, a new one is registered and stored. The token itself isn't
 * stored, so each fetch signs in again.
 */
import type { JsonObject } from "@/core/backend/protocol";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { isJsonObject } from "../parsing/isJsonObject";
import type { FirebaseProject } from "./firebaseProject";
import { randomBytes } from "./randomBytes";

interface Dependencies {
  readonly project: FirebaseProject;
  readonly secureStore: {
    readSecret(key: string): Promise<string | null>;
    saveSecret(key: string, value: string): Promise<void>;
  };
  readonly postJson: HttpClient["postJson"];
}

const installationKey = "FIREBASE_INSTALLATION";
const installationsUrl = (projectId: string) =>
  `https://firebaseinstallations.googleapis.com/v1/projects/${projectId}/installations`;
const parametersUrl = "https://firebaseremoteconfig.googleapis.com/v1";
const sdkVersion = "w:rivolo-1";

/** Fetches Firebase's Remote Config over HTTP, without Firebase's library. */
export class RemoteValuesClient {
  constructor(private readonly uses: Dependencies) {}

  /** Returns `undefined` if the build has no Firebase project. */
  async fetchValues(): Promise<JsonObject | undefined> {
    const { projectId, appId } = this.uses.project;
    if (!projectId) return undefined;
    const { fid, token } = await this.signIn();
    const url = `${parametersUrl}/projects/${projectId}/namespaces/firebase:fetch`;
    const { entries } = await this.post(url, {
      sdk_version: sdkVersion,
      app_instance_id: fid,
      app_instance_id_token: token,
      app_id: appId,
    });
    // Without `entries`, no parameter has been published yet.
    return isJsonObject(entries) ? entries : {};
  }

  /** Gets a token for this installation's id at Firebase. Tokens expire soon. */
  private async signIn(): Promise<JsonObject> {
    const known = await this.uses.secureStore.readSecret(installationKey);
    if (!known) return this.signUp();
    try {
      // Without `await`, a rejected renewal would leave the method past this `catch`, and a
      // forgotten installation would never be registered again.
      return await this.renewToken(JSON.parse(known));
    } catch (error) {
      // Firebase forgets apps that it hasn't seen for long.
      const isForgotten = error instanceof HttpError && [401, 404].includes(error.status ?? 0);
      if (isForgotten) return this.signUp();
      // After other failures, such as a lost connection, the stored installation stays in use for
      // the next attempt.
      throw error;
    }
  }

  private async renewToken({ fid, refreshToken }: JsonObject): Promise<JsonObject> {
    const { projectId, appId } = this.uses.project;
    const { token } = await this.post(
      `${installationsUrl(projectId)}/${fid}/authTokens:generate`,
      { installation: { appId, sdkVersion } },
      { authorization: `FIS_v2 ${refreshToken}` },
    );
    return { fid, token };
  }

  private async signUp(): Promise<JsonObject> {
    const { project, secureStore } = this.uses;
    const { projectId, appId } = project;
    const url = installationsUrl(projectId);
    const request = { fid: newInstallationId(), authVersion: "FIS_v2", appId, sdkVersion };
    // Firebase may answer with another id than the proposed one. Its id then counts, because the
    // refresh token belongs to it.
    const { fid = request.fid, refreshToken, authToken } = await this.post(url, request);
    await secureStore.saveSecret(installationKey, JSON.stringify({ fid, refreshToken }));
    return { fid, token: isJsonObject(authToken) ? authToken.token : undefined };
  }

  private async post(url: string, body: JsonObject, proof = {}): Promise<JsonObject> {
    const headers = {
      "Content-Type": "application/json",
      "x-goog-api-key": this.uses.project.apiKey,
      ...proof,
    };
    const { data } = await this.uses.postJson(url, body, { headers });
    if (!isJsonObject(data))
      throw new TypeError("Firebase answered with something else than a map.");
    return data;
  }
}

/** A Firebase installation id: 22 characters of Base64 that begin with the bits 0111. */
function newInstallationId(): string {
  // 17 bytes give 23 characters of Base64 and one "=". The cut to 22 characters removes the
  // padding, too.
  const bytes = randomBytes(17);
  // Keeps the lower four bits: 0xA5 becomes 0x75. The first character is therefore one of "c" to
  // "f".
  bytes[0] = 0b0111_0000 | ((bytes[0] ?? 0) & 0b1111);
  const text = btoa(String.fromCharCode(...bytes));
  // The id becomes part of the path in `renewToken`, where a "/" would split it.
  return text.replaceAll("+", "-").replaceAll("/", "_").slice(0, 22);
}
