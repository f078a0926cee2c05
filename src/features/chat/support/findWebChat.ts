import { findLiveAgentChat } from "./companies/liveAgent";
import { findQuillanChat } from "./companies/quillan";
import { findTidioChat } from "./companies/tidio";
import { findZendeskChat } from "./companies/zendesk";
import { findZohoSalesIqChat } from "./companies/zohoSalesIq";
import type { WebChat } from "./WebChat";

const companies = [
  findLiveAgentChat,
  findZohoSalesIqChat,
  findQuillanChat,
  findTidioChat,
  findZendeskChat,
];

/**
 * The support chat that this site has on a web page, if any. One without its address or key doesn't
 * count.
 */
export function findWebChat(): WebChat | undefined {
  for (const find of companies) {
    const chat = find();
    if (chat) return chat;
  }
  return undefined;
}
