import { handleAppLink } from "@/core/links/handleAppLink";
import { dropLoginQuestion } from "@/core/navigation/requireLogin";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import type { watchAppLinks } from "@/core/platform/appLinks";
import { closeInAppBrowser } from "@/core/platform/inAppBrowser";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Who taps the same link or message again this soon has meant it once. */
const doubleTap = 1000;

/** Such links bring players back from an errand, which may be the login itself, to where they were. */
const isReturn = (link: string) => /mitid|app_wallet|open_app|^dud:\/\/app\/?$/.test(link);

/**
 * Leads players where a link or a message from outside the app points, once they can go there. Of all
 * that comes until then, only the latest counts.
 */
export class DeepLinkController extends ChangeNotifier {
  private latest?: unknown;

  constructor(private readonly watchLinks: typeof watchAppLinks) {
    super();
  }

  /** Once more for each new window of the app: a link may have opened it. */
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
   * `origin` is the link or the message that leads there. What `lead` asks the player first, its result
   * takes back: all questions on the way to somewhere else go.
   */
  follow(origin: unknown, lead: () => Disposer | undefined, isWayBack = false) {
    if (origin === this.latest) return;
    this.latest = origin;
    // It may have been opened there, and the way leads to a page below.
    closeInAppBrowser();
    const forget = () => {
      this.latest = undefined;
    };
    this.own(after(doubleTap, forget), "double tap");
    if (!isWayBack) {
      dropLoginQuestion();
      this.disposeOwned("question");
    }
    const go = () => {
      const takeBack = lead();
      if (takeBack) this.own(takeBack, "question");
    };
    this.own(whenAppIsOpen(go), "latest");
  }
}
