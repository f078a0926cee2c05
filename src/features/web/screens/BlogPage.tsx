/*
 * Shows the partner's blog in a guarded frame below the app bar and decides where its links lead.
 * A link goes first through followBlogLink, which sends addresses of games to the app's own link
 * handler and leaves the others to the common rules for site frames. The hook for shown pages
 * feeds both sides: its pages go to the policy, the rest of it to the frame.
 */
import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { webValues } from "@/core/brand/webValues";
import { handleAppLink } from "@/core/links/handleAppLink";
import { isWebAddress } from "@/core/links/isWebAddress";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { GuardedSiteFrame } from "../components/GuardedSiteFrame";
import { useFrameHost } from "../components/useFrameHost";
import { useShownPages } from "../components/useShownPages";
import { hideSiteMenus } from "../content/hideSiteMenus";
import { answer, type FramePolicy } from "../frame_links/FrameHost";
import { handleCustomWebViewNavigation } from "../frame_links/siteFrameLinks";

/** The partner's blog. Links to games open in the app. */
export function BlogPage({ arguments: titled, close }: PageProps<"BlogPage">) {
  const insets = useContext(SafeAreaInsetsContext);
  const host = useFrameHost("blog", close);
  const { pages, ...shown } = useShownPages();
  // The check for games comes first, so such a link never reaches the common rules. Those get an
  // empty list here, as the blog has no rules of its own.
  const followBlogLink: FramePolicy = (address, frame) =>
    leadsToGames(address)
      ? answer(() => handleAppLink(address), frame)
      : handleCustomWebViewNavigation(address, frame, [], pages);
  return (
    <>
      <MainAppBar
        title={titled?.title || translate("LEFT_DRAWER.BLOG")}
        actions={<AppBarAccountArea kind="casino" />}
      />
      <GuardedSiteFrame
        url={(webValues.hasBlog && partnerUrl("/blog", "www")?.href) || ""}
        host={host}
        policy={followBlogLink}
        {...shown}
        script={hideSiteMenus}
      />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}

function leadsToGames(address: string): boolean {
  // new URL throws on text that it can't parse, so other addresses must be turned away before it.
  if (!isWebAddress(address)) return false;
  const { pathname, hash } = new URL(address);
  // The path and the hash both count, but not the query: /en/sports/pre-match/11 and
  // /en/#/sports/pre-match match, /blog?from=/pre-match doesn't.
  return `${pathname}${hash}`.includes("/pre-match");
}
