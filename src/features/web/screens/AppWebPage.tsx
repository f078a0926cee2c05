import { siteConfig } from "@/core/config/siteConfig";
import type { PageProps } from "@/core/navigation/PageProps";
import { WebPageView } from "../components/WebPageView";
import { hideSiteMenus } from "../content/hideSiteMenus";

/** A page of a web site, given by its address. */
export const AppWebPage = ({ arguments: page, close }: PageProps<"AppWebPage">) => (
  <WebPageView
    title={page.title}
    url={page.url}
    script={page.isBare ? hideSiteMenus : undefined}
    // Lets the last player's cookies be deleted while the help page is open: the chat, which its readers
    // may need, waits for that.
    isIdle={page.url === siteConfig().cms.pages.support}
    close={close}
  />
);
