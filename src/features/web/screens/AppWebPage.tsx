import { siteConfig } from "@/core/config/siteConfig";
import type { PageProps } from "@/core/navigation/PageProps";
import { usePageController } from "@/core/state/usePageController";
import { WebPageView } from "../components/WebPageView";
import { hideSiteMenus } from "../content/hideSiteMenus";
import { InformationPageController } from "../content/InformationPageController";

/** A page of a web site, given by its address. */
export function AppWebPage({ arguments: page, close }: PageProps<"AppWebPage">) {
  const isHelp = page.url === siteConfig().cms.pages.support;
  // It loads no text here, and only leads to the chat.
  const { chat } = usePageController(InformationPageController, () => {});
  return (
    <WebPageView
      title={page.title}
      url={page.url}
      script={page.isBare ? hideSiteMenus : undefined}
      // Lets the last player's cookies be deleted while the help page is open: the chat, which its readers
      // may need, waits for that.
      isIdle={isHelp}
      askSupport={isHelp ? () => chat.askSupport() : undefined}
      close={close}
    />
  );
}
