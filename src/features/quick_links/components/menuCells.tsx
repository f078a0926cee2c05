import type { ReactNode } from "react";
import { homeValues } from "@/core/brand/homeValues";
import { buildSettings } from "@/core/config/buildSettings";
import { hasCasino } from "@/core/config/hasCasino";
import { siteConfig } from "@/core/config/siteConfig";
import type { CMSMenuModel } from "@/core/content/CMSMenuModel";
import { JackpotsChapter } from "@/features/casino/jackpots/components/JackpotsChapter";
import { buttonHeight } from "@/ui_kit/buttons/chapterButtonStyles";
import { Carousel } from "@/ui_kit/carousel/Carousel";
import type { ChapterKind } from "./ChapterKind";
import { findChapter } from "./findChapter";
import { KindButton } from "./KindButton";
import { WeCareCard } from "./WeCareCard";

/** One cell in the grid of buttons. */
export interface MenuCell {
  readonly key: string;
  /** Whether the cell fills a whole row. */
  readonly isWide?: boolean;
  readonly content: ReactNode;
}

const isShown = ({ isShown }: ChapterKind, place: string) =>
  isShown?.(place) ?? buildSettings.realMoneyGamingEnabled;

/** A button of the app's own. No cell if this site doesn't have it. */
export const kindCells = (kind: ChapterKind | undefined, place: string): readonly MenuCell[] =>
  kind && isShown(kind, place)
    ? [{ key: kind.title, content: <KindButton kind={kind} place={place} /> }]
    : [];

/** The cells of a menu item. None if the app doesn't know how to open it. */
export function itemCells(
  item: CMSMenuModel,
  key: string,
  place: string,
  isNarrow: boolean,
  hasJackpots = hasCasino(),
): readonly MenuCell[] {
  if (item.type === "group") return groupCells(item, key, place, isNarrow);
  if (item.type === "product" && item.value.includes("jackpots") && siteConfig().jackpot.enabled) {
    const { badges } = item;
    const jackpots = { key, isWide: true, content: <JackpotsChapter {...{ place, badges }} /> };
    const weCare = { key: `${key} we care`, isWide: true, content: <WeCareCard place={place} /> };
    // Jackpots are only shown with the casino, since they lead to its games.
    return [...(hasJackpots ? [jackpots] : []), ...(homeValues.showsWeCare ? [weCare] : [])];
  }
  return buttonCells(item, key, place);
}

function groupCells(
  { title, children }: CMSMenuModel,
  key: string,
  place: string,
  isNarrow: boolean,
): readonly MenuCell[] {
  if (!title.toUpperCase().includes("CAROUSEL") || !buildSettings.realMoneyGamingEnabled) return [];
  const buttons = children.flatMap((item, index) => buttonCells(item, `${key}.${index}`, place));
  if (!isNarrow || buttons.length === 0) return buttons;
  const content = (
    <Carousel
      items={buttons}
      keyOf={({ key }) => key}
      renderItem={({ content }) => content}
      height={buttonHeight}
      pause={4000}
    />
  );
  return [{ key, isWide: true, content }];
}

function buttonCells(item: CMSMenuModel, key: string, place: string): readonly MenuCell[] {
  const { title, value, badges, children } = item;
  const kind = findChapter(item);
  if (!kind || !isShown(kind, place)) return [];
  return [{ key, content: <KindButton {...{ kind, title, value, badges, children, place }} /> }];
}
