import { isHelpSupportLink } from "@/core/links/isSupportLink";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { answer } from "../frame_links/FrameHost";
import {
  handleCustomWebViewNavigation,
  handleCustomWebViewNewWindow,
} from "../frame_links/siteFrameLinks";
import type { UrlInterceptRule } from "../frame_links/UrlInterceptRule";
import { useFrameHost } from "./useFrameHost";
import { useMoneyOnReturn } from "./useMoneyOnReturn";
import { useShownPages } from "./useShownPages";

interface Props extends Pick<WebFrameProps, "onLoad" | "onError" | "script" | "userAgent"> {
  readonly url: string;
  /** Rules for links on this page alone. The first match counts. */
  readonly rules?: readonly UrlInterceptRule[];
  /** For pages that are only read: they don't keep the last player's cookies from being deleted. */
  readonly isIdle?: boolean;
  /** For games: see `useMoneyOnReturn`. */
  readonly reloadsAfterPayment?: boolean;
  /** Closes the app's page around the site, when the site asks for it. */
  readonly close: () => void;
  /** Only for the site's help page: opens support. Other pages lead to the help page for that. */
  readonly askSupport?: () => void;
}

/**
 * A page of the partner's site, or of a third party, that fills its parent. Its links can ask the app to
 * open the deposit or another page, or to close this one; so can those of any site to which it leads.
 * Only the site of `url` can use the camera.
 */
export function SiteFrame(props: Props) {
  const { url, rules, reloadsAfterPayment = false, close, askSupport, onLoad, ...rest } = props;
  const { ref, frame: host } = useFrameHost("custom_in_app_web_view", close);
  const frame = useMoneyOnReturn(host, reloadsAfterPayment);
  const shown = useShownPages();
  const findSupport = (address: string) => (isHelpSupportLink(address) ? askSupport : undefined);
  const mayGo = (address: string, isMainFrame: boolean) => {
    const support = findSupport(address);
    if (support) return answer(support, frame);
    const pages = isMainFrame ? shown.pages : undefined;
    const isForFrame = handleCustomWebViewNavigation(address, frame, rules, pages);
    // The site's first answer was a redirect into the app, so the frame is still empty: players mustn't
    // come back to it.
    if (!isForFrame && isMainFrame && shown.pages.size === 0) close();
    return isForFrame;
  };
  return (
    <WebPageContent
      ref={ref}
      page={{ url }}
      isTransparent
      allowsCamera
      userAgent={defaultWebUserAgent}
      onNavigate={mayGo}
      onLoad={(address, title) => {
        shown.onLoad(address);
        onLoad?.(address, title);
      }}
      onMove={shown.onMove}
      onOpenWindow={(address) => {
        const support = findSupport(address);
        if (support) frame.runIfVisible(support);
        else handleCustomWebViewNewWindow(address, frame);
      }}
      {...rest}
    />
  );
}
