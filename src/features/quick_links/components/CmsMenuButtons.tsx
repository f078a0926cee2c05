import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { hasCasino } from "@/core/config/hasCasino";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import type { CMSMenuEnum } from "@/core/content/CMSMenuEnum";
import { useController } from "@/core/state/useController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { useBanners } from "@/features/content/components/useBanners";
import { useRetryOnReturn } from "@/features/content/components/useRetryOnReturn";
import { buttonGap, buttonHeight, buttonStyles } from "@/ui_kit/buttons/chapterButtonStyles";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { BannerChapterButton } from "./BannerChapterButton";
import type { ChapterKind } from "./ChapterKind";
import { dudBuilderChapter, multipleOfTheDayChapter, swipeCardsChapter } from "./fixedChapters";
import { itemCells, kindCells, type MenuCell } from "./menuCells";

/** The editors' menus that are shown as buttons. The one of the information page is a list instead. */
export type ButtonsPlacement = Exclude<CMSMenuEnum, "information">;

interface Strip {
  readonly banners: BannerPlacement;
  /** The strip's name in analytics. */
  readonly place: string;
  /** Buttons that the app itself adds before and after those of the editors. */
  readonly first?: ChapterKind;
  readonly last?: ChapterKind;
}

export const strips: Readonly<Record<ButtonsPlacement, Strip>> = {
  top: { banners: "topPage", place: "top", first: dudBuilderChapter },
  games: { banners: "gamesPage", place: "games" },
  leftDrawer: { banners: "leftDrawerPage", place: "left_drawer" },
  sport: {
    banners: "sportPage",
    place: "prematch_highlights",
    first: swipeCardsChapter,
    last: multipleOfTheDayChapter,
  },
};

interface Props {
  readonly placement: ButtonsPlacement;
  readonly showsBanners?: boolean;
  /** Shown while there are no buttons. */
  readonly empty?: ReactNode;
  /** Shown below the buttons. Without buttons, it isn't. */
  readonly children?: ReactNode;
}

/** The buttons that the site's editors have put here, in pairs. They lead to other parts of the app. */
export function CmsMenuButtons({ placement, showsBanners = true, empty, children }: Props) {
  const { banners: media, place, first, last } = strips[placement];
  const banners = useBanners(media);
  useRetryOnReturn(useController(CmsMenuController), placement);
  const items = useController(CmsMenuController, (menus) => menus.itemsFor(placement));
  const isNarrow = useIsNarrowScreen();
  // Jackpots are only shown with the casino. If it's switched off while they're visible, they leave an
  // empty space, so that nothing below moves.
  const [hadCasino] = useState(hasCasino);
  const cells = [
    ...kindCells(first, place),
    ...(showsBanners ? banners : []).map((banner, index) => ({
      key: `banner ${banner.id}`,
      content: <BannerChapterButton {...{ banner, media, place, index }} />,
    })),
    ...items.flatMap((item, index) => itemCells(item, `${index}`, placement, isNarrow, hadCasino)),
    ...kindCells(last, place),
  ];
  if (cells.length === 0) return empty;
  const blocks = inBlocks(cells).map((block) =>
    block[0]?.isWide ? (
      <View key={block[0].key} style={styles.wide}>
        {block[0].content}
      </View>
    ) : (
      <DeferredMount
        key={block[0]?.key}
        isUrgent
        fallback={<View style={{ height: pairsHeight(block) }} />}
      >
        <View style={buttonStyles.pairs}>
          {block.map(({ key, content }) => (
            <View key={key} style={buttonStyles.cell}>
              {content}
            </View>
          ))}
        </View>
      </DeferredMount>
    ),
  );
  return (
    <>
      {blocks}
      {children}
    </>
  );
}

/** The height of these buttons, two in a row. */
const pairsHeight = (block: readonly MenuCell[]) =>
  Math.ceil(block.length / 2) * (buttonHeight + buttonGap);

/**
 * Splits the cells into blocks: each wide cell is one, and so are all the buttons between two wide
 * cells.
 */
function inBlocks(cells: readonly MenuCell[]): readonly (readonly MenuCell[])[] {
  const blocks: MenuCell[][] = [];
  for (const cell of cells) {
    const last = blocks.at(-1);
    if (!last || cell.isWide || last[0]?.isWide) blocks.push([cell]);
    else last.push(cell);
  }
  return blocks;
}

const styles = StyleSheet.create({ wide: { marginTop: 8 } });
