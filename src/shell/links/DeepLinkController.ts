import { handleAppLink } from "@/core/links/handleAppLink";
import { closeLoginPrompt } from "@/core/navigation/requireLogin";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import type { watchAppLinks } from "@/core/platform/appLinks";
import { closeInAppBrowser } from "@/core/platform/inAppBrowser";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** In ms. A second tap on the same link or message this soon is ignored. */
const doubleTap = 1000;

/** Links that bring players back to where they were, say after a payment or a login on another site. */
const isReturn = (link: string) => /mitid|app_wallet|open_app|^dud:\/\/app\/?$/.test(link);

const isFromPayment = (origin: unknown) =>
  typeof origin === "string" && origin.includes("app_wallet");

/**
 * Opens the page that a link or message from outside the app points to, once the player can go there. Of
 * several that arrive before that, only the latest counts. Results of payments all count.
 */
export class DeepLinkController extends ChangeNotifier {
  private latest?: unknown;

  constructor(private readonly watchLinks: typeof watchAppLinks) {
    super();
  }

  /** Called again for each new window of the app: a link may have opened it. */
  start() {
    this.own(
      this.watchLinks((link) => this.openLink(link)),
      "links",
    );
  }

  openLink(link: string) {
    this.follow(link, () => void handleAppLink(link), isReturn(link));
  }

  /**
   * `origin`: the link or push message. `lead` opens its page. If it first shows a prompt, it returns a
   * disposer that closes the prompt; the next link or message calls it.
   */
  follow(origin: unknown, lead: () => Disposer | undefined, isWayBack = false) {
    if (origin === this.latest) return;
    this.latest = origin;
    // The link may have been tapped in the in-app browser, which would cover the page that it opens.
    closeInAppBrowser();
    const forget = () => {
      this.latest = undefined;
    };
    this.own(after(doubleTap, forget), "double tap");
    if (!isWayBack) {
      closeLoginPrompt();
      this.disposeOwned("prompt");
    }
    const go = () => {
      const takeBack = lead();
      if (takeBack) this.own(takeBack, "prompt");
    };
    this.own(whenAppIsOpen(go), isFromPayment(origin) ? origin : "latest");
  }
}
