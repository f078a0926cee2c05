import { chatValues } from "@/core/brand/chatValues";
import { siteConfig } from "@/core/config/siteConfig";
import { partnerUrl } from "@/core/links/partnerUrl";
import { addToHead } from "@/core/platform/buildPageScript";
import type { WebFramePage } from "@/core/platform/WebFrameProps";
import type { WebChat } from "./WebChat";
import { chatBridge, wrapHtmlDocument } from "./wrapHtmlDocument";

/** One company lets its chat run on the partner's site alone. */
function chatSiteBaseUrl(): string {
  const needsSite = siteConfig().support.zendeskChat.enabled && !chatValues.fullPageSupportChat;
  return (needsSite && partnerUrl("/", "www")?.href) || "http://localhost/";
}

/** The page in which support stands: by itself or, where a page was handed over, within that. */
export const buildSupportPage = ({ snippet }: WebChat, around?: string): WebFramePage => ({
  html: around ? addToHead(around, chatBridge) + snippet : wrapHtmlDocument(snippet),
  baseUrl: chatSiteBaseUrl(),
});
