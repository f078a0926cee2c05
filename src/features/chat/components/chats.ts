import type { ComponentType } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { findAssistantChat } from "../assistant/findAssistantChat";
import type { ChatName } from "../ChatWidgetController";
import { messengerUrl } from "../messenger/messengerPage";
import { hasSupport } from "../support/findOutsideSupport";

export interface Chat {
  readonly name: ChatName;
  /** Text key of the chat's name. */
  readonly title: string;
  readonly icon: IconName;
  /** If false, guests are asked to log in first. */
  readonly isForGuests: boolean;
  readonly isOffered: () => boolean;
  /** Loads the panel's content. It mounts when the player opens it, and stays until the logout. */
  readonly loadTalk: () => Promise<ComponentType>;
}

/** All chats, in the menu's order: the most needed comes last, next to the floating button. */
export const chats: readonly Chat[] = [
  {
    name: "players",
    title: "MAIN_FAB_TOOLTIP.CHAT",
    icon: "users",
    isForGuests: true,
    isOffered: () =>
      siteConfig().mainFabButton.socialEngineChat.enabled && messengerUrl() !== undefined,
    loadTalk: async () => (await import("../messenger/components/PlayersTalk")).PlayersTalk,
  },
  {
    name: "assistant",
    title: "MAIN_FAB_TOOLTIP.QUILLAN_BETTING_ASSISTANT",
    icon: "flash",
    isForGuests: false,
    isOffered: () => findAssistantChat() !== undefined,
    loadTalk: async () => (await import("../assistant/AssistantTalk")).AssistantTalk,
  },
  {
    name: "support",
    title: "MAIN_FAB_TOOLTIP.SUPPORT_CHAT",
    icon: "support",
    isForGuests: true,
    isOffered: () => siteConfig().mainFabButton.supportChat.enabled && hasSupport(),
    loadTalk: async () => (await import("./SupportTalk")).SupportTalk,
  },
];

/**
 * The chats behind this site's floating button. On help pages that's only support, if the site has it.
 */
export function readOfferedChats(isHelp = false): readonly Chat[] {
  if (isHelp) return hasSupport() ? chats.filter(({ name }) => name === "support") : [];
  return siteConfig().mainFabButton.enabled ? chats.filter(({ isOffered }) => isOffered()) : [];
}
