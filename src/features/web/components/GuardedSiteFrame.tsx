import { useRef } from "react";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isWebAddress } from "@/core/links/isWebAddress";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import type { FramePolicy } from "../frame_links/FrameHost";
import { placesOfApp } from "../frame_links/placesOfApp";
import { handleCustomWebViewNewWindow } from "../frame_links/siteFrameLinks";
import type { useFrameHost } from "./useFrameHost";

interface Props extends Pick<WebFrameProps, "earlyScript" | "onLoad" | "onMessage" | "script"> {
  readonly url: string;
  readonly host: ReturnType<typeof useFrameHost>;
  /** Handles the page's links. `onLoad` is only called for pages of its own site. */
  readonly policy: FramePolicy;
}

/**
 * A page that can ask the app for something only while it's on its own site, and only with links to
 * places that the app knows. Inner frames just load, and so do the sites to which it leads.
 */
export function GuardedSiteFrame({ url, host, policy, onLoad, ...rest }: Props) {
  const { ref, frame } = host;
  const isAtHome = useRef(true);
  const isOwn = (address: string) =>
    URL.canParse(url) && isAddressAt(address, [new URL(url).origin]);
  const canMean = (address: string) =>
    isAtHome.current &&
    (!isWebAddress(address) || isOwn(address) || isAddressAt(address, placesOfApp()));
  const mayGo = (address: string, isMainFrame: boolean) => {
    if (!isMainFrame) return true;
    if (canMean(address) && !policy(address, frame)) return false;
    // Only `onLoad` sets it to true again: until the page's own site has loaded, the other one could
    // still send requests. Links to other apps, such as "share", don't leave the page.
    if (isWebAddress(address) && !isOwn(address)) isAtHome.current = false;
    return true;
  };
  return (
    <WebPageContent
      ref={ref}
      page={{ url }}
      isTransparent
      userAgent={defaultWebUserAgent}
      onNavigate={mayGo}
      onOpenWindow={(address) => canMean(address) && handleCustomWebViewNewWindow(address, frame)}
      onLoad={(address, title) => {
        isAtHome.current = isOwn(address);
        if (isAtHome.current) onLoad?.(address, title);
      }}
      {...rest}
    />
  );
}
