/*
 * Loads a product's games through its controller and shows them in a grid, under an optional bar
 * with provider tabs and a search field. The selected tab's key and that tab's own search text go
 * into `findProductGames`, whose result fills the grid. The tab is either kept here or controlled
 * by the page, depending on whether `onTab` is given.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { PageContent } from "@/ui_kit/states/PageContent";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { GameGrid } from "../../components/GameGrid";
import { noCasinoGames } from "../../components/noCasinoGames";
import { findProductGames } from "../findProductGames";
import type { ProductGames } from "../ProductGames";

interface Props {
  readonly type: TypeOf<ProductGames>;
  /** The list's name in analytics. */
  readonly place: string;
  /** Title of the tab with all providers. Without it there are no tabs. */
  readonly allTitle?: string;
  /** The provider whose tab is selected first. Any unknown key selects all. */
  readonly startKey?: string;
  /** The selected provider, for pages that control the tab themselves; taps then call `onTab`. */
  readonly selectedKey?: string;
  /**
   * Its presence switches to the controlled mode: without it, `selectedKey` is ignored.
   */
  readonly onTab?: (key: string) => void;
  readonly hasSearch?: boolean;
  readonly skeleton: ReactNode;
}

/** The games of a product, with a tab for each provider. */
export function ProductGamesView(props: Props) {
  const { type, place, allTitle, startKey = "", onTab, hasSearch = false, skeleton } = props;
  const { pageBackground: backgroundColor } = useAppTheme();
  const { load } = useController(type);
  const { games, tabs: makers } = useController(type, ({ value }) => value);
  const status = useController(type, ({ status }) => status);
  const [tappedKey, setTappedKey] = useState(startKey);
  const wantedKey = onTab ? props.selectedKey : tappedKey;
  /** The search text of each tab. */
  const [texts, setTexts] = useState<ReadonlyMap<string, string>>(new Map());
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void load(), [load]);

  // The first tab has the empty key, which stands for all providers. An unknown key is found at
  // -1, which is raised to 0 and so selects this tab.
  const tabs = allTitle === undefined ? [] : [{ key: "", title: allTitle }, ...makers];
  const selectedIndex = Math.max(
    0,
    tabs.findIndex(({ key }) => key === wantedKey),
  );
  // Without tabs there is no entry at index 0, and the empty key again means all games.
  const { key } = tabs[selectedIndex] ?? { key: "" };
  const text = texts.get(key) ?? "";
  // Refers to the unfiltered list. If a search finds nothing among loaded games, the status passed
  // below is "loaded", so the player sees the message for no games, not a skeleton or an error.
  const isEmpty = games.length === 0;
  const bar = !isEmpty && (
    <View style={{ backgroundColor }}>
      {tabs.length > 0 && (
        <TextTabBarButton
          isScrollable
          titles={tabs.map(({ title }) => title)}
          selectedIndex={selectedIndex}
          onTap={(index) => {
            const next = tabs[index]?.key ?? "";
            // Also stored in controlled mode, where it isn't read.
            setTappedKey(next);
            onTab?.(next);
          }}
        />
      )}
      {hasSearch && (
        <View style={styles.field}>
          <SearchTextField
            value={text}
            onChanged={(next) => setTexts(new Map(texts).set(key, next))}
            hint={translate("SEARCH.HINT_TEXT")}
          />
        </View>
      )}
    </View>
  );
  return (
    <GameGrid
      cells={findProductGames(games, key, text)}
      place={place}
      tab={key}
      bar={bar}
      empty={
        <PageContent
          status={isEmpty ? status : "loaded"}
          isEmpty
          skeleton={skeleton}
          empty={noCasinoGames()}
          errorTitle={translate("CASINO.GAMES.ERROR")}
          onRetry={load}
        >
          {null}
        </PageContent>
      }
    />
  );
}

const styles = StyleSheet.create({ field: { padding: 8, paddingBottom: 0 } });
