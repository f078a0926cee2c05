import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { usePageController } from "@/core/state/usePageController";
import { CasinoSearchController } from "@/features/casino/search/CasinoSearchController";
import { CasinoSearch } from "@/features/casino/search/components/CasinoSearch";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { UnderConstructionPage } from "@/shell/UnderConstructionPage";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** Finds while the player types. */
export function SearchPage(props: PageProps<"SearchPage">) {
  return props.arguments.section === "casino" ? (
    <CasinoHalf />
  ) : (
    <UnderConstructionPage {...props} close={() => props.close()} />
  );
}

function CasinoHalf() {
  const [text, setText] = useState("");
  const search = usePageController(CasinoSearchController, () =>
    logAnalyticsEvent("search_screen_view", { place: "casino" }),
  );
  const type = (text: string) => {
    setText(text);
    search.search(text);
  };
  return (
    <View style={styles.page}>
      <MainAppBar
        titleControl={
          <View style={styles.field}>
            <SearchTextField
              value={text}
              onChanged={type}
              hint={translate("SEARCH.HINT_TEXT")}
              autoFocus
            />
          </View>
        }
      />
      <CasinoSearch search={search} place="casino_games_search_group">
        {/* At the top, clear of the keyboard. */}
        <View>
          <EmptyStateView
            drawing="magnifier"
            title={translate("SEARCH.CASINO_SEARCH.TITLE")}
            text={translate("SEARCH.CASINO_SEARCH.SUB_TITLE")}
          />
        </View>
      </CasinoSearch>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  field: { flex: 1, paddingEnd: 8 },
});
