import { useRef } from "react";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import {
  handleCustomWebViewNavigation,
  handleCustomWebViewNewWindow,
} from "../frame_links/siteFrameLinks";
import type { UrlInterceptRule } from "../frame_links/UrlInterceptRule";
import { useFrameHost } from "./useFrameHost";

interface Props extends Pick<WebFrameProps, "onLoad" | "onError" | "script" | "userAgent"> {
  readonly url: string;
  /** Rules for links on this page alone. The first match counts. */
  readonly rules?: readonly UrlInterceptRule[];
  /** For pages that are only read: they don't keep the last player's cookies from being deleted. */
  readonly isIdle?: boolean;
  /** Closes the app's page around the site, when the site asks for it. */
  readonly close: () => void;
}

/**
 * A page of the partner's site, or of a third party, that fills its parent. Its links can ask the app to
 * open the deposit or another page, or to close this one; so can those of any site to which it leads.
 * Only the site of `url` can use the camera.
 */
export function SiteFrame({ url, rules, close, onLoad, ...rest }: Props) {
  const { ref, frame } = useFrameHost("custom_in_app_web_view", close);
  const hasPage = useRef(false);
  const mayGo = (address: string, isMainFrame: boolean) => {
    const isForFrame = handleCustomWebViewNavigation(address, frame, rules);
    // The site's first answer was a redirect into the app, so the frame is still empty: players mustn't
    // come back to it.
    if (!isForFrame && isMainFrame && !hasPage.current) close();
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
      onLoad={(...loaded) => {
        hasPage.current = true;
        onLoad?.(...loaded);
      }}
      onOpenWindow={(address) => handleCustomWebViewNewWindow(address, frame)}
      {...rest}
    />
  );
}
