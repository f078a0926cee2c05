import { siteConfig } from "@/core/config/siteConfig";
import { cmsMedia } from "@/core/content/cmsMedia";
import { cmsItem } from "@/core/content/cmsSchemas";
import { cmsLogosUrl } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { log } from "@/core/diagnostics/log";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const readLogo = cmsItem({ src: cmsMedia });

/** Loads the logo that the site's editors have set in the CMS, if the site uses that. */
export class CmsLogosController extends ChangeNotifier {
  /** The logo's URL; `undefined` until it's known. */
  logo?: string;

  start() {
    if (siteConfig().cms.logo) this.load();
  }

  private async load() {
    const request = new AbortController();
    const dispose = this.own(() => request.abort());
    try {
      const found = await fetchCmsList(cmsLogosUrl(), request.signal);
      const logo = found.find((item) => isJsonObject(item) && item.type === "logo");
      this.logo = (logo && readLogo(logo, "logo").src) || undefined;
      this.notify();
    } catch (error) {
      if (!request.signal.aborted) log("cms", `No logo: ${error}`);
    } finally {
      dispose();
    }
  }
}
