import { ownAddress } from "./frameTrust";
import type { WebFrameProps } from "./WebFrameProps";

/** Schemes that a web view can show. All others belong to other apps; `onNavigate` can open those. */
const pageScheme = /^(?:https?|about|blob):/i;

/**
 * Decides where a frame's page may navigate. Android only waits 250 ms for `mayGo`, and doesn't call it
 * for forms: then `mayStay` decides when the page has already begun to load. `onNavigate` is called only
 * once for each step, since an address can be a command to the app.
 */
export class FrameNavigationPolicy {
  private last?: { readonly url: string; readonly isAllowed: boolean };

  /** Call it before a navigation. */
  mayGo(url: string, isMainFrame: boolean, frame: WebFrameProps): boolean {
    const isAllowed =
      isOwn(url, frame) ||
      ((frame.onNavigate?.(url, isMainFrame) ?? true) && (!isMainFrame || pageScheme.test(url)));
    if (isMainFrame) this.last = { url, isAllowed };
    return isAllowed;
  }

  /** Call it when a page has begun to load. */
  mayStay(url: string, frame: WebFrameProps): boolean {
    const isAllowed = this.last?.url === url ? this.last.isAllowed : this.mayGo(url, true, frame);
    this.last = undefined;
    return isAllowed;
  }
}

/**
 * True for the frame's own page, also after a link to one of its headings. But a site may have whole
 * pages after "#", as in "#/deposit": those aren't its own page.
 */
function isOwn(url: string, frame: WebFrameProps): boolean {
  const heading = "html" in frame.page ? /#.*/ : /#[^/?=]*$/;
  return isSame(url.replace(heading, ""), ownAddress(frame).replace(heading, ""));
}

/** Compares normalised addresses, since each phone's web view normalises them in its own way. */
const isSame = (one: string, other: string): boolean =>
  one === other ||
  (URL.canParse(one) && URL.canParse(other) && new URL(one).href === new URL(other).href);
