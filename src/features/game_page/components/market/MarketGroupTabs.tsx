/*
 * Shows one bar with two faces, chosen by the parent through isSearchOpen: the tabs of the market
 * groups with a search button, or a search field with a close button. Both work on the same
 * GameMarkets, which holds the groups, the selected index and the search text. Tabs and field send
 * their changes there, and the bar renders again from what it reports.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { allMarkets, type MarketGroupModel } from "@/core/sport/marketGroups";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { GameMarkets } from "@/features/sport/event/GameMarkets";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { noTabSwipe } from "@/ui_kit/tabs/useTabSwipe";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly markets: GameMarkets;
  /**
   * Owned by the parent. The bar only asks for a change through onSearchToggled.
   */
  readonly isSearchOpen: boolean;
  readonly onSearchToggled: (isOpen: boolean) => void;
}

/** Sticky above the markets: the tabs of their groups, or the search field. */
export function MarketGroupTabs({ markets, isSearchOpen, onSearchToggled }: Props) {
  const colors = useAppTheme();
  const groups = useNotifier(markets, ({ groups }) => groups);
  const counts = useNotifier(markets, ({ kindCounts }) => kindCounts);
  const selectedIndex = useNotifier(markets, ({ selectedIndex }) => selectedIndex);
  const ground = { backgroundColor: colors.pageBackground, borderColor: colors.divider };

  // The text is cleared along with closing, because it lives in the markets and not in the field.
  // Otherwise the next search would open with the old text.
  const closeSearch = () => {
    markets.clearMarketSearchText();
    onSearchToggled(false);
  };

  // Comes before the check for groups, so the field stays in place even while there are no groups,
  // and the player can go on typing or close it.
  if (isSearchOpen) {
    return (
      <View style={[styles.bar, ground]}>
        <MarketSearch markets={markets} onClosed={closeSearch} />
      </View>
    );
  }
  // Without groups there is nothing to choose or search, so the whole bar goes, including its
  // search button.
  if (groups.length === 0) return null;
  return (
    <View {...noTabSwipe} style={[styles.bar, styles.row, ground]}>
      <CustomTapArea
        label={translate("SEARCH.MARKET.OPEN")}
        onTap={() => onSearchToggled(true)}
        style={styles.glass}
      >
        <AppIcon name="search" size={20} color="iconSecondary" />
      </CustomTapArea>
      <MarketGroupTabStrip
        groups={groups}
        counts={counts}
        selectedIndex={selectedIndex}
        onSelected={(index) => markets.selectGroup(index)}
      />
    </View>
  );
}

interface SearchProps {
  readonly markets: GameMarkets;
  readonly onClosed: () => void;
}

/**
 * Mounted only while the search is open, so its local text starts afresh from the markets' text at
 * each opening.
 */
function MarketSearch({ markets, onClosed }: SearchProps) {
  const query = useNotifier(markets, ({ marketSearchText }) => marketSearchText);
  // The field's own copy of the text. It is read from the markets only at mount, and later changes
  // go the other way, through search below.
  const [text, setText] = useState(query);
  // The line with the number of markets found needs both a text and at least one match, so it is
  // absent for an empty search and for one without results.
  const count = useNotifier(markets, ({ marketsCount }) => marketsCount);
  const search = (typed: string) => {
    // Leading spaces never show in the field, while the markets get the text as typed: "  goal" is
    // shown as "goal". Spaces at the end stay, as another word may follow.
    setText(typed.trimStart());
    markets.setMarketSearchText(typed);
  };
  return (
    <>
      <View style={[styles.row, styles.search]}>
        <View style={styles.field}>
          <CustomTextField
            // A search that is back with its game leaves the keyboard closed.
            autoFocus={query === ""}
            value={text}
            onChanged={search}
            hint={translate("SEARCH.HINT_TEXT")}
            maxLength={50}
            returnKeyType="done"
            autoCorrect={false}
            prefix={
              <View style={styles.prefix}>
                <AppIcon name="search" size={20} color="iconSecondary" />
              </View>
            }
            suffix={
              text !== "" && (
                <CustomTapArea
                  label={translate("FIELDS.CLEAR")}
                  onTap={() => search("")}
                  hitSlop={2}
                  style={styles.clear}
                >
                  <AppIcon name="clear" size={20} color="inputText" />
                </CustomTapArea>
              )
            }
          />
        </View>
        <CustomTapArea
          label={translate("SEARCH.MARKET.CLOSE")}
          onTap={onClosed}
          style={styles.button}
        >
          <AppIcon name="close" />
        </CustomTapArea>
      </View>
      {query !== "" && count > 0 && (
        <AppText size="small" color="textSecondary" numberOfLines={1} style={styles.found}>
          {translate("SEARCH.MARKET.SEARCH_DESCRIPTION", { text: query, counter: `${count}` })}
        </AppText>
      )}
    </>
  );
}

interface StripProps {
  readonly groups: readonly MarketGroupModel[];
  /** The number shown after each group's name, by the group's id. 0 isn't shown. */
  readonly counts: ReadonlyMap<number, number>;
  /**
   * A position in groups, not a group's id. The counts go by id instead, so the two can't be
   * swapped.
   */
  readonly selectedIndex: number;
  readonly onSelected: (index: number) => void;
}

/** The groups into which the backend sorts a game's markets. */
const MarketGroupTabStrip = ({ groups, counts, ...choice }: StripProps) => (
  <TextTabs
    {...choice}
    tabs={groups.map((group) => ({
      key: group.id,
      label: marketGroupLabel(group),
      count: counts.get(group.id),
    }))}
  />
);

/** Two groups are ours, the backend has named all others. */
function marketGroupLabel({ name }: MarketGroupModel): string {
  // The name of this group is a marker of the app's own, so a translated label takes its place.
  if (name === allMarkets.name) return translate("SPORT.LINE_GAMES_HEAD.ALL_MARKETS");
  // Here the name is itself a translation key. Names from the backend are ready to show and must
  // not be looked up.
  return name === "SPORT.OTHER_GROUP" ? translate(name) : name;
}

/**
 * The open search is 48 high and grows to 72 when the line with the number found appears, plus the
 * border. The clear button measures 20 + 2 × 10 = 40, and its hitSlop of 2 on each side brings the
 * tap area to 44.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1 },
  row: { flexDirection: "row", alignItems: "center" },
  search: { height: 48, paddingStart: 8 },
  glass: { width: 44, height: 48, justifyContent: "center", paddingStart: 16 },
  button: { width: 44, height: 48, alignItems: "center", justifyContent: "center" },
  field: { flex: 1 },
  prefix: { paddingStart: 8 },
  clear: { padding: 10 },
  found: { height: 24, paddingHorizontal: 16 },
});
