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
  /** Names the list, for the statistics. */
  readonly place: string;
  /** The tab of all makers. Without it there are no tabs. */
  readonly allTitle?: string;
  /** The maker whose games are shown first. Any other key shows those of all. */
  readonly startKey?: string;
  /** The same, for a page that others can turn to a maker; `onTab` tells it what the player taps. */
  readonly selectedKey?: string;
  readonly onTab?: (key: string) => void;
  readonly hasSearch?: boolean;
  readonly skeleton: ReactNode;
}

/** The games of a product: all of them, and those of each maker. */
export function ProductGamesView(props: Props) {
  const { type, place, allTitle, startKey = "", onTab, hasSearch = false, skeleton } = props;
  const { pageBackground: backgroundColor } = useAppTheme();
  const { load } = useController(type);
  const { games, tabs: makers } = useController(type, ({ value }) => value);
  const status = useController(type, ({ status }) => status);
  const [tappedKey, setTappedKey] = useState(startKey);
  const wantedKey = onTab ? props.selectedKey : tappedKey;
  /** Each tab has a search of its own. */
  const [texts, setTexts] = useState<ReadonlyMap<string, string>>(new Map());
  useEffect(() => void load(), [load]);

  const tabs = allTitle === undefined ? [] : [{ key: "", title: allTitle }, ...makers];
  const selectedIndex = Math.max(
    0,
    tabs.findIndex(({ key }) => key === wantedKey),
  );
  const { key } = tabs[selectedIndex] ?? { key: "" };
  const text = texts.get(key) ?? "";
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
