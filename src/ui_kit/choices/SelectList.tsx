/*
 * Draws the items of a `Selection` as rows that report taps back to it, with an optional search
 * field above them. Typed text appears in the field at once, but reaches the filter only after a
 * pause, normalized by `searchText` just like the texts it's compared with. On a page of its own,
 * the rows sit in a `FlatList` that is moved once, at its first layout, to the first selected
 * item; embedded rows are plain views. What is selected lives in the caller's `selection`, so only
 * the search and the first scroll are remembered here.
 */
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from "react";
import { FlatList, type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { searchText } from "@/core/formats/searchText";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { debounceByKey } from "@/core/time/debounceByKey";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { SearchTextField } from "../fields/SearchTextField";
import { AppIcon } from "../pictures/AppIcon";
import { SectionNote } from "../rows/SectionNote";
import { AppText } from "../text/AppText";
import type { Selection } from "./useSelection";

interface Props<Item> {
  readonly selection: Selection<Item>;
  /**
   * Called for custom rows too, since the title is part of each row's key. The default suits
   * strings and numbers.
   */
  readonly titleOf?: (item: Item) => string;
  /** Renders a custom row. */
  readonly renderItem?: (item: Item, isSelected: boolean) => ReactElement;
  /**
   * Whether custom rows have the default height. If not, the list can't scroll to the selected item when
   * it opens.
   */
  readonly hasEqualRows?: boolean;
  /**
   * Called on each tap after `selection.select`, even if the item was already selected.
   */
  readonly onItemTap?: (item: Item) => void;
  readonly isEnabled?: boolean;
  /** The text that is searched; without it there is no search field. */
  readonly searchTextOf?: (item: Item) => string;
  readonly searchPause?: number;
  /** Shown between the search field and the list. */
  readonly header?: ReactNode;
  /** Part of another page: not scrollable itself, but as high as all its rows. */
  readonly isEmbedded?: boolean;
  readonly testIdOf?: (item: Item) => string | undefined;
}

/**
 * The row's style, `equalRows`, the first scroll and the list's preferred height all use it. If a
 * row were higher than this, the computed offsets of the rows after it would be wrong.
 */
const rowHeight = 48;

/** A list to choose from, with the chosen items marked. It opens with the first of them in its middle. */
export function SelectList<Item>(props: Props<Item>) {
  const { selection, titleOf = String, renderItem, onItemTap, isEnabled = true } = props;
  const { searchTextOf, searchPause = 300, header, isEmbedded = false } = props;
  const { hasEqualRows = !renderItem } = props;
  const [typed, setTyped] = useState("");
  // The normalized text that filters the items. It lags behind `typed` by the pause, so that fast
  // typing doesn't filter at each key.
  const [wanted, setWanted] = useState("");
  const stopSearch = useRef<() => void>(undefined);
  // Reads the ref only on unmount, and so calls what the latest search left there, not what was
  // there at the first render.
  useEffect(() => () => stopSearch.current?.(), []);

  const search = (text: string) => {
    const show = () => setWanted(searchText(text));
    stopSearch.current = debounceByKey("SELECTED_PAGE_SEARCH", searchPause, show);
  };
  // Filtered anew on each render, so new `selection.items` are searched too. If the typed text is
  // normalized to nothing, all items show.
  const items =
    searchTextOf && wanted
      ? selection.items.filter((item) => searchText(searchTextOf(item)).includes(wanted))
      : selection.items;

  const drawRow = (item: Item) => {
    const isSelected = selection.isSelected(item);
    return (
      <CustomTapArea
        role={selection.isMultiple ? "checkbox" : "radio"}
        aria-checked={isSelected}
        testID={props.testIdOf?.(item)}
        isEnabled={isEnabled}
        onTap={() => {
          // With `useSelection`, the new choice is only in the `selection` of the next render.
          // That's why `onItemTap` gets the item itself.
          selection.select(item);
          onItemTap?.(item);
        }}
      >
        {renderItem?.(item, isSelected) ?? (
          <SelectRow title={titleOf(item)} isSelected={isSelected} />
        )}
      </CustomTapArea>
    );
  };
  // The index keeps the keys unique when two items have the same title.
  const keyOf = (item: Item, index: number) => `${titleOf(item)} ${index}`;
  // If nothing is selected, `findIndex` gives -1, which becomes 0: the list stays at its top.
  const first = Math.max(0, items.findIndex(selection.isSelected));

  const list = useRef<FlatList<Item>>(null);
  // Only the value of the first render counts. It starts as true where there is nothing to scroll
  // to or the rows' offsets are unknown.
  const isPlaced = useRef(!hasEqualRows || first === 0);
  // Marks the list as placed before it scrolls, so a later layout, after a change of size for
  // instance, doesn't take players away from where they are.
  const place = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isPlaced.current) return;
    isPlaced.current = true;
    // The middle of the row minus half the list. For `first` 10 in a list 480 high: 48 * 10.5 -
    // 240 = 264, which puts the row at 216 to 264, around the middle. For `first` 2 it's -120,
    // which becomes 0.
    const offset = rowHeight * (first + 0.5) - nativeEvent.layout.height / 2;
    list.current?.scrollToOffset({ offset: Math.max(0, offset), animated: false });
  };

  return (
    <View style={!isEmbedded && styles.page}>
      {searchTextOf && (
        <View style={styles.search}>
          <SearchTextField value={typed} onChanged={setTyped} onSearch={search} />
        </View>
      )}
      {header !== undefined && <View style={styles.header}>{header}</View>}
      {isEmbedded ? (
        items.map((item, index) => <View key={keyOf(item, index)}>{drawRow(item)}</View>)
      ) : (
        <FlatList
          ref={list}
          data={items}
          extraData={selection}
          keyExtractor={keyOf}
          renderItem={({ item }) => drawRow(item)}
          ListEmptyComponent={wanted ? <SectionNote text={translate("SELECT_PAGE.NONE")} /> : null}
          keyboardShouldPersistTaps="handled"
          onLayout={place}
          {...(hasEqualRows && equalRows)}
          // Keeps its height when a search finds little, so that the search field doesn't move.
          style={[styles.page, hasEqualRows && { flexBasis: rowHeight * selection.items.length }]}
        />
      )}
    </View>
  );
}

/**
 * Tells the list where each row is without measuring it, so that it can scroll to rows it hasn't
 * drawn yet: row 10 starts at 480.
 */
const equalRows = {
  getItemLayout: (_: unknown, index: number) => ({
    length: rowHeight,
    offset: rowHeight * index,
    index,
  }),
};

/**
 * The default row. Its height is fixed, so the title is held to two lines and its enlargement to
 * 1.2.
 */
function SelectRow({
  title,
  isSelected,
}: {
  readonly title: string;
  readonly isSelected: boolean;
}) {
  const colors = useAppTheme();
  return (
    <View style={[styles.row, { borderColor: colors.divider }]}>
      <AppText
        size="title"
        color={isSelected ? "accentText" : "textPrimary"}
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        style={styles.title}
        testID={`SelectPage_buildTitle_${title}_(isSelected=${isSelected})`}
      >
        {title}
      </AppText>
      {isSelected && <AppIcon name="check" size={12} color="accentIcon" />}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as all rows, if there is room.
  page: { flexGrow: 1, flexShrink: 1 },
  search: { padding: 8 },
  header: { padding: 16 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: rowHeight,
    marginHorizontal: 8,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
  },
  title: { flex: 1, lineHeight: 20 },
});
