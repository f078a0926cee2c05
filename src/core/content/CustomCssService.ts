import { log } from "@/core/diagnostics/log";
import type { HttpClient } from "@/core/http/HttpClient";
import { isJsonObject } from "../parsing/isJsonObject";
import { cmsPartnerApiBase } from "./cmsUrls";
import { setCustomCss } from "./customCss";

/** Finds the partner's own styles for texts of the site's editors. Without them, the app's do. */
export class CustomCssService {
  constructor(private readonly http: HttpClient) {}

  async load() {
    try {
      const { data } = await this.http.getJson(`${cmsPartnerApiBase()}/custom-css?platform=1`);
      const content = isJsonObject(data) && isJsonObject(data.data) ? data.data.code : undefined;
      setCustomCss(typeof content === "string" ? content : "");
    } catch (error) {
      log("cms", `Error in fetchConfig: ${error}`);
    }
  }
}
