/*
 * Draws the log's entries as rows, with the menu on top and the search field below. Entries come
 * either live from the log or from the snapshot that the controller holds while somebody reads;
 * the controller then filters and sorts them. Scrolling reports back to the controller, which
 * decides when a snapshot begins and ends, so the list keeps no state of its own.
 */
import { FlashList } from "@shopify/flash-list";
import { useContext, useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { NetworkLogEntry } from "@/core/backend/NetworkLogEntry";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { NetworkDebugController } from "../NetworkDebugController";
import { NetworkLogMenu } from "./NetworkLogMenu";
import { NetworkLogRow } from "./NetworkLogRow";

/** The latest network messages, to search and to sort. */
export function NetworkLogList({ onTap }: { readonly onTap: (entry: NetworkLogEntry) => void }) {
  const debug = useController(NetworkDebugController);
  // This value and the search text are read here only to render again and to renew the memo below:
  // listEntries takes both from the controller itself, not as arguments.
  const isOldestFirst = useController(NetworkDebugController, (it) => it.isOldestFirst);
  const searchText = useController(NetworkDebugController, (it) => it.searchText);
  const isSearching = useController(NetworkDebugController, (it) => it.isSearching);
  const latest = useNotifier(debug.log, (log) => log.entries);
  // Undefined near the top, where new entries may appear at once, and also with the oldest first,
  // where new ones are added at the far end and push nothing away.
  const held = useController(NetworkDebugController, (it) => it.heldEntries);
  const entries = held ?? latest;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the controller goes by both.
  const shown = useMemo(
    () => debug.listEntries(entries),
    [debug, entries, isOldestFirst, searchText],
  );
  // Ends the reading when the list goes away, for instance because an entry opens in its place.
  // Otherwise the next list would start at the top, but with the old snapshot, until somebody
  // scrolled.
  useEffect(() => () => debug.setReading(false), [debug]);
  const { surface: backgroundColor } = useAppTheme();
  // The context gives null where no provider is above, whereas the hook useSafeAreaInsets would
  // throw.
  const insets = useContext(SafeAreaInsetsContext);
  const isOverApp = useController(NetworkDebugController, (it) => it.isOverApp);
  // Over the app, the panel already stands above the bottom inset, so adding it here would count
  // it twice. With an inset of 34, the padding is 42 on a full page and 8 over the app.
  const paddingBottom = 8 + (isOverApp ? 0 : (insets?.bottom ?? 0));
  return (
    <View style={styles.log}>
      <View style={styles.log}>
        <FlashList
          data={shown}
          onScroll={({ nativeEvent }) => debug.setReading(nativeEvent.contentOffset.y > 20)}
          renderItem={({ item }) => <NetworkLogRow entry={item} onTap={onTap} />}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            <EmptyStateView drawing="magnifier" title={translate("DEVELOPER.NOTHING_FOUND")} />
          }
          // Keeps the last entry clear of the buttons.
          ListFooterComponent={<View style={styles.end} />}
        />
        <NetworkLogMenu />
      </View>
      {isSearching && (
        <View style={[styles.search, { backgroundColor, paddingBottom }]}>
          <SearchTextField autoFocus value={searchText} onChanged={debug.search} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  log: { flex: 1 },
  end: { height: 80 },
  search: { padding: 8 },
});
