import { isMap } from "@/core/backend/isMap";
import { log } from "@/core/diagnostics/log";
import type { HttpClient } from "@/core/http/HttpClient";
import { cmsPartnerApiBase } from "./cmsUrls";

/** The partner's own styles for the web pages inside the app; empty where there are none. */
export class CustomCssService {
  code = "";

  constructor(private readonly http: HttpClient) {}

  async load() {
    try {
      const { data } = await this.http.getJson(`${cmsPartnerApiBase()}/custom-css?platform=1`);
      const content = isMap(data) && isMap(data.data) ? data.data.code : undefined;
      this.code = typeof content === "string" ? content : "";
    } catch (error) {
      log("cms", `Error in fetchConfig: ${error}`);
    }
  }
}
