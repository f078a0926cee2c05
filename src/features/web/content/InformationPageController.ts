import type { LoadStatus } from "@/core/backend/LoadStatus";
import { fetchCmsContentPage } from "@/core/content/fetchCmsContentPage";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** One text of the site's editors. */
export class InformationPageController extends ChangeNotifier {
  status: LoadStatus = "init";
  /** HTML */
  content = "";

  /** `slug` is the text's place on the site. */
  async load(slug: string) {
    const request = new AbortController();
    const end = this.own(() => request.abort(), "load");
    this.set("loading");
    try {
      const { content } = await fetchCmsContentPage(slug, request.signal);
      this.content = content;
      this.set("loaded");
    } catch (error) {
      if (request.signal.aborted) return;
      if (!(error instanceof HttpError)) reportError(error, "information page");
      this.set("error");
    }
    end();
  }

  private set(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
