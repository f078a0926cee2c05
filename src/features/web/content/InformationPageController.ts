import { fetchCmsContentPage } from "@/core/content/fetchCmsContentPage";
import { HttpResource } from "@/core/http/HttpResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** The chat that lies over all pages. */
interface HelpChat {
  /** Whether help pages open in the support chat's panel. */
  readonly takesHelpPages: boolean;
  setContent(html: string, title: string): void;
  open(name: "support", onClose?: () => void): void;
  askSupport(): void;
}

/** The text of an information page, from the CMS. */
export class InformationPageController extends ChangeNotifier {
  /** HTML */
  readonly text: HttpResource<string>;
  private slug = "";

  constructor(readonly chat: HelpChat) {
    super();
    const fetch = async (signal: AbortSignal) => {
      const { content } = await fetchCmsContentPage(this.slug, signal);
      if (content === undefined) throw new TypeError("The answer holds no text.");
      return content;
    };
    this.text = new HttpResource(fetch, "", "information page");
    this.include(this.text);
  }

  load(slug: string) {
    this.slug = slug;
    return this.text.load();
  }
}
