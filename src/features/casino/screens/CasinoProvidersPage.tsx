/*
 * Shows a lobby's providers in a searchable grid and opens the games of those picked. The
 * selection lives in the controller for the lobby, not in the page, so the games page can change
 * it as well. The search text is local and filters the loaded providers without a request. Opening
 * the page clears the selection and loads the list; taps then toggle names, and the button in the
 * footer passes them on.
 */
import { FlashList } from "@shopify/flash-list";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { searchText } from "@/core/formats/searchText";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { PageContent } from "@/ui_kit/states/PageContent";
import type { CasinoProvider } from "../providers/CasinoProvider";
import { CasinoProvidersController } from "../providers/CasinoProvidersController";
import { ProvidersSkeleton } from "../providers/components/ProvidersSkeleton";
import { ProviderTile } from "../providers/components/ProviderTile";

/**
 * One entry for each column of the grid. The length sets how rows are cut, and the entries serve
 * as index and key of the cells, so they must count up from 0.
 */
const columns = [0, 1, 2];

/** Lets the player pick providers, to see their games. */
export function CasinoProvidersPage({ arguments: { lobby } }: PageProps<"CasinoProvidersPage">) {
  const controller = useController(CasinoProvidersController, lobby);
  // The reads below pass the same `lobby` as the one above, so that list, status and selection
  // belong together.
  const providers = useController(CasinoProvidersController, (all) => all.providers.value, lobby);
  const status = useController(CasinoProvidersController, (all) => all.providers.status, lobby);
  // Also given to the list as `extraData`: picking changes no row, so the list wouldn't otherwise
  // know that its visible tiles must be drawn again.
  const picked = useController(CasinoProvidersController, (all) => all.picked, lobby);
  const [text, setText] = useState("");

  // Runs on mounting and when the controller changes, but not on each render. A choice changed on
  // the games page therefore survives the return to this page, as long as it has stayed mounted.
  useEffect(() => {
    controller.pick([]);
    controller.providers.load();
  }, [controller]);

  // The typed text and the titles go through the same `searchText`, so that both sides are
  // compared in the same form.
  const wanted = searchText(text);
  // Matches anywhere in the title, not just at its start. An empty `wanted` is contained in every
  // string and so keeps all providers.
  const shown = providers.filter(({ title }) => searchText(title).includes(wanted));
  // Rows of our own: the list's `numColumns` goes from left to right in every language.
  const { length: count } = columns;
  // Seven providers give three rows: slices 0 to 3, 3 to 6 and 6 to 9, the last with a single
  // entry. No provider gives no row, so a row has at least one entry, whose name serves as the
  // row's key.
  const rows = Array.from({ length: Math.ceil(shown.length / count) }, (_, row) =>
    shown.slice(row * count, (row + 1) * count),
  );
  // Logs each tap, whether it picks the provider or drops it again. The event carries `name`, by
  // which the selection is kept, and not the title on the tile.
  const tap = ({ name }: CasinoProvider) => {
    logAnalyticsEvent("casino_provider_click", { user_id: currentUserId(), title: name });
    controller.toggle(name);
  };
  const reset = {
    text: translate("CASINO.PROVIDERS.RESET_BUTTON"),
    // Clears the selection but leaves the search text as it is. The header offers this only while
    // something is picked.
    onTap: () => controller.pick([]),
    testID: "CasinoProvidersPage_Reset",
  };
  // Two kinds of emptiness are kept apart: `isEmpty` looks at all providers, while a search
  // without a match leaves it false and shows the list's own empty view.
  return (
    <View style={styles.page}>
      <PageHeader
        title={translate("CASINO.PROVIDERS")}
        action={picked.length > 0 ? reset : undefined}
      />
      <View style={styles.field}>
        <SearchTextField value={text} onChanged={setText} hint={translate("SEARCH.HINT_TEXT")} />
      </View>
      <View style={styles.page}>
        <PageContent
          status={status}
          isEmpty={providers.length === 0}
          skeleton={<ProvidersSkeleton />}
          empty={{ drawing: "magnifier", title: translate("CASINO.PROVIDERS.EMPTY") }}
          errorTitle={translate("CASINO.PROVIDERS.ERROR")}
          onRetry={controller.providers.load}
        >
          <FlashList
            testID="CasinoProvidersPage_CasinoProviders_GridView"
            data={rows}
            extraData={picked}
            keyExtractor={([first]) => first?.name ?? ""}
            // Otherwise the list wouldn't start at its top after a search has shortened it.
            maintainVisibleContentPosition={{ disabled: true }}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            renderItem={({ item: row }) => (
              <View style={styles.row}>
                {columns.map((column) => {
                  // Undefined past the end of a short last row. The cell is still rendered,
                  // without a tile, so that a lone provider keeps a third of the width and doesn't
                  // stretch across the row.
                  const provider = row[column];
                  return (
                    <View key={column} style={styles.page}>
                      {provider && (
                        <ProviderTile
                          provider={provider}
                          isPicked={picked.includes(provider.name)}
                          onTap={() => tap(provider)}
                        />
                      )}
                    </View>
                  );
                })}
              </View>
            )}
            ListEmptyComponent={
              <EmptyStateView
                drawing="magnifier"
                title={translate("CASINO.PROVIDERS.NOT_FOUND")}
                text={translate("CASINO.PROVIDERS.NOT_FOUND_TEXT")}
              />
            }
          />
        </PageContent>
      </View>
      <PageFooter>
        <CustomButton
          style="secondary"
          text={translate("CASINO.PROVIDERS.SHOW_BUTTON")}
          isEnabled={picked.length > 0}
          allowsRapidTaps={false}
          onTap={() => openPage("CasinoGamesPage", { lobby, providers: picked })}
        />
      </PageFooter>
    </View>
  );
}

/**
 * `page` also styles the cells of a row, where its `flex: 1` makes the three columns equally wide.
 * Padding added to it for the page would end up in each cell, too.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  field: { padding: 8 },
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8, paddingBottom: 8 },
});
