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

interface Props
  extends Pick<WebFrameProps, "earlyScript" | "onLoad" | "onMessage" | "onMove" | "script"> {
  readonly url: string;
  readonly host: ReturnType<typeof useFrameHost>;
  /** Handles links on the page, as long as the frame shows the site of `url`. */
  readonly policy: FramePolicy;
}

/**
 * A web page whose links can ask the app for something, as long as the frame shows the site of `url`.
 * Web links must lead to that site or to one of `placesOfApp`. Inner frames and other sites just load,
 * and `onLoad` isn't called for them.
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
    // Only `onLoad` sets `isAtHome` to true again: until the site of `url` is back, the other site could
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
