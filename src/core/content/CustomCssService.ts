/*
 * Requests the styles for the current partner and language, and stores their text where
 * `customCss()` reads it.
 */
import { log } from "@/core/diagnostics/log";
import type { HttpClient } from "@/core/http/HttpClient";
import { isJsonObject } from "../parsing/isJsonObject";
import { cmsPartnerApiBase } from "./cmsUrls";
import { setCustomCss } from "./customCss";

/** Loads the partner's CSS for HTML content. Without it, the app's own styles apply. */
export class CustomCssService {
  constructor(private readonly http: HttpClient) {}

  async load() {
    try {
      const { data } = await this.http.getJson(`${cmsPartnerApiBase()}/custom-css?platform=1`);
      const content = isJsonObject(data) && isJsonObject(data.data) ? data.data.code : undefined;
      // An answer without a text in `code` clears the styles of an earlier load. A failed request
      // keeps them, since the error skips this line.
      setCustomCss(typeof content === "string" ? content : "");
    } catch (error) {
      log("cms", `Error in fetchConfig: ${error}`);
    }
  }
}
