/*
 * Shows one brand's collections in a list that a search field narrows by name. The brand comes
 * from `InvestBookController` by its key, the typed query is local state, and the visible list is
 * derived from both. A tap on a card has the controller load that collection and then opens its
 * page with nothing but the id.
 */
import { useMemo, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { InvestBookController } from "../InvestBookController";
import type { InvestCollection } from "../InvestBookTab";
import { InvestBookBetslipButton } from "./InvestBookBetslipButton";
import { InvestCollectionCard } from "./InvestCollectionCard";

/** Shorter queries match nearly everything. */
const shortestQuery = 3;

/**
 * One shared array, so that `collections` keeps its identity while there is no brand; a new `[]`
 * in each render would make the `useMemo` below search again each time.
 */
const nothing: readonly InvestCollection[] = [];

/** The offers of one property developer, with a search field. */
export function InvestBrandView({ brandKey }: { readonly brandKey: string }) {
  const investBook = useController(InvestBookController);
  // May be undefined for an unknown key: the bar then gets no title and the list shows its empty
  // state.
  const brand = useController(InvestBookController, (it) => it.findBrand(brandKey));
  const collections = brand?.collections ?? nothing;
  const [query, setQuery] = useState("");
  const shown = useMemo(() => search(collections, query), [collections, query]);
  const open = ({ id }: InvestCollection) => {
    // Not awaited, so the page opens without waiting for the answer.
    investBook.loadCollection(id);
    openPage("InvestCollectionPage", { collectionId: id });
  };
  return (
    <View style={styles.page}>
      <MainAppBar title={brand?.name} />
      <View style={styles.search}>
        <SearchTextField
          value={query}
          onChanged={setQuery}
          hint={translate("INVEST_BOOK.BRAND_PAGE.SEARCH.INPUT_HINT")}
        />
      </View>
      <FlatList
        data={shown}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <InvestCollectionCard collection={item} onTap={() => open(item)} />
        )}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <EmptyStateView
            drawing="magnifier"
            title={translate("INVEST_BOOK.NO_OFFERS.TITLE")}
            text={translate("INVEST_BOOK.NO_OFFERS.TEXT")}
          />
        }
      />
      <InvestBookBetslipButton />
    </View>
  );
}

function search(collections: readonly InvestCollection[], query: string) {
  // "to" returns the very same array, "tow" starts to filter. Spaces count as characters too.
  if (query.length < shortestQuery) return collections;
  const wanted = query.toLowerCase();
  // Finds the query anywhere in a name, whatever the case: "TOW" finds "Old Town".
  return collections.filter(({ name }) => name.toLowerCase().includes(wanted));
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { padding: 8 },
  list: { flexGrow: 1, paddingBottom: 88 },
});
