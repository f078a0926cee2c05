import { chatValues } from "@/core/brand/chatValues";
import { siteConfig } from "@/core/config/siteConfig";
import { partnerUrl } from "@/core/links/partnerUrl";
import { addToHead } from "@/core/platform/buildPageScript";
import type { WebFramePage } from "@/core/platform/WebFrameProps";
import type { WebChat } from "./WebChat";
import { chatBridge, wrapHtmlDocument } from "./wrapHtmlDocument";

/** Zendesk's chat only runs on the partner's site. */
function chatSiteBaseUrl(): string {
  const needsSite = siteConfig().support.zendeskChat.enabled && !chatValues.fullPageSupportChat;
  return (needsSite && partnerUrl("/", "www")?.href) || "http://localhost/";
}

/** Builds the page with the support chat, alone or embedded in `around`, the HTML of a help page. */
export const buildSupportPage = ({ snippet }: WebChat, around?: string): WebFramePage => ({
  html: around ? addToHead(around, chatBridge) + snippet : wrapHtmlDocument(snippet),
  baseUrl: chatSiteBaseUrl(),
});
