import { siteConfig } from "@/core/config/siteConfig";
import { resolveCmsImageUrl } from "@/core/content/cmsImages";
import { plainText } from "@/core/formats/plainText";
import { translate } from "@/core/localization/translate";
import type { CasinoLobby } from "@/core/navigation/pages";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { toText } from "@/core/parsing/singleValues";

/** A tab of a lobby: games of one kind, or one of the two tabs that the app adds. */
export interface CasinoCategory {
  readonly id: string;
  readonly title: string;
  /** URL of an icon that the casino's editors chose. */
  readonly icon?: string;
}

const ownTabs = {
  slots: { lobby: "casinoSlotsLobbyTabId", all: "casinoSlotsAllTabId" },
  live: { lobby: "casinoLiveLobbyTabId", all: "casinoLiveAllTabId" },
} as const;

/** The tab with a preview of each category. */
export const isLobbyTab = ({ id }: Pick<CasinoCategory, "id">) =>
  id === ownTabs.slots.lobby || id === ownTabs.live.lobby;

/** The tab of all games. */
export const isAllTab = ({ id }: Pick<CasinoCategory, "id">) =>
  id === ownTabs.slots.all || id === ownTabs.live.all;

/** Whether the lobby's tab has a preview of this category. */
export const hasRow = (category: CasinoCategory) => !isLobbyTab(category) && !isAllTab(category);

export const makeAllTab = (lobby: CasinoLobby): CasinoCategory => ({
  id: ownTabs[lobby].all,
  title: translate("CASINO.TABS.ALL"),
});

/** Parses the categories, and adds the tabs that the site's configuration enables. */
export function readCategories(lobby: CasinoLobby, answer: unknown): readonly CasinoCategory[] {
  if (!Array.isArray(answer)) throw new TypeError("The casino's categories are no list.");
  const { tabs, hiddenCasinoCategories, hiddenCasinoLiveCategories } = siteConfig().casino;
  const hidden = lobby === "slots" ? hiddenCasinoCategories : hiddenCasinoLiveCategories;
  const all = answer.filter(isJsonObject).map(({ id, title, icon }) => ({
    id: toText(id),
    title: plainText(toText(title)),
    // Some sites send the name of an icon here instead of a URL.
    icon: typeof icon === "string" && icon.includes("/") ? resolveCmsImageUrl(icon) : undefined,
  }));
  // Tabs are found by id, so duplicates have to go.
  const categories = new Map(all.map((category) => [category.id, category]));
  return [
    ...(tabs.lobby ? [{ id: ownTabs[lobby].lobby, title: translate("CASINO.TABS.LOBBY") }] : []),
    ...(tabs.all ? [makeAllTab(lobby)] : []),
    ...[...categories.values()].filter(({ id }) => !hidden.includes(id)),
  ];
}
