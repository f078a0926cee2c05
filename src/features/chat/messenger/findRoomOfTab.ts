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

/** Where players talk about what this tab is about. On others the messenger begins where it likes. */
export function findRoomOfTab(tab: MainTab): { readonly link: string } | undefined {
  const room = rooms[tab];
  return room === undefined ? undefined : { link: `/messenger/chat-by-external-id/${room}` };
}
