import type { PageProps } from "@/core/navigation/PageProps";
import { WebPageView } from "../components/WebPageView";

/** The site's own menus would lead the player about a second time. */
const hideMenus = `
const style = document.createElement("style");
style.textContent = "header, nav, footer { display: none !important; }";
document.head.append(style);`;

/** A page of a web site, given by its address. */
export const AppWebPage = ({ arguments: page, close }: PageProps<"AppWebPage">) => (
  <WebPageView
    title={page.title}
    url={page.url}
    script={page.isBare ? hideMenus : undefined}
    close={close}
  />
);
