import type { MainTab } from "@/core/config/mainTabs";

const rooms: { readonly [Tab in MainTab]?: string } = {
  live: "general_sports",
  prematch: "general_sports",
  sport: "general_sports",
  racing: "general_sports",
  dud_history: "general_sports",
  poker: "general_casino",
  casino: "general_casino",
};

/** The chat room for what this tab shows; `undefined` if the messenger is to choose. */
export function findRoomOfTab(tab: MainTab): { readonly link: string } | undefined {
  const room = rooms[tab];
  return room === undefined ? undefined : { link: `/messenger/chat-by-external-id/${room}` };
}
