import { ownAddress } from "./frameTrust";
import type { WebFrameProps } from "./WebFrameProps";

/** What a page can be. Other schemes belong to other apps, and whoever wants them opens those. */
const pageScheme = /^(?:https?|about|blob):/i;

/**
 * Decides where a frame's page may go. Android doesn't wait for the verdict longer than 250 ms, and
 * doesn't ask about forms at all: then the page is there, and it's seen whether it stays. Nobody is
 * asked twice about one step, since an address can be an order to the app.
 */
export class FrameNavigationPolicy {
  private last?: { readonly url: string; readonly isAllowed: boolean };

  /** A page wants to go there. */
  mayGo(url: string, isMainFrame: boolean, frame: WebFrameProps): boolean {
    const isAllowed =
      isOwn(url, frame) ||
      ((frame.onNavigate?.(url, isMainFrame) ?? true) && (!isMainFrame || pageScheme.test(url)));
    if (isMainFrame) this.last = { url, isAllowed };
    return isAllowed;
  }

  /** A page is there. */
  mayStay(url: string, frame: WebFrameProps): boolean {
    const isAllowed = this.last?.url === url ? this.last.isAllowed : this.mayGo(url, true, frame);
    this.last = undefined;
    return isAllowed;
  }
}

/** It's still there after a link to one of its headings. Behind a site's "#" may be whole places. */
function isOwn(url: string, frame: WebFrameProps): boolean {
  const heading = "html" in frame.page ? /#.*/ : /#[^/?=]*$/;
  return isSame(url.replace(heading, ""), ownAddress(frame).replace(heading, ""));
}

/** Phones write an address in their own way. */
const isSame = (one: string, other: string): boolean =>
  one === other ||
  (URL.canParse(one) && URL.canParse(other) && new URL(one).href === new URL(other).href);
