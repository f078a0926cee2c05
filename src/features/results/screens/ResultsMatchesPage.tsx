/*
 * Puts live and finished results on two tabs of one page. The selected index is the only state
 * here; what a tab shows is held by the controller of its match type, which the filter bar and the
 * list are pointed to by the same type. Each tab sits in a keep-alive view that is told whether
 * it's shown, so switching changes a flag instead of replacing the content.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { PopupTrigger } from "@/features/notices/popups/components/PopupTrigger";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { ResultsFilterBar } from "../components/ResultsFilterBar";
import { ResultsList } from "../components/ResultsList";
import type { ResultsMatchType } from "../FinishedResultsFilter";
import { ResultsController } from "../ResultsController";

/**
 * The order counts: titles and contents are both mapped from this array, and `selectedIndex`
 * points into both. Index 0, live, is selected at first.
 */
const tabs: readonly ResultsMatchType[] = ["live", "finished"];

/**
 * Stands outside the component so that `PopupTrigger` gets the same array on each render.
 */
const popupPlaces = { live: ["live"], finished: ["results"] } as const;

/** The current scores of live games, and the results of finished ones. */
export function ResultsMatchesPage() {
  const [selectedIndex, setSelectedIndex] = useState(0);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("RESULTS_MATCHES.TITLE")}
        testName="ResultsMatchesPage"
        actions={<AppBarAccountArea kind="sport" />}
        bottom={
          <AppBarBottomSegmentedControl
            titles={tabs.map((type) => translate(`RESULTS_MATCHES.TABS.${type.toUpperCase()}`))}
            selectedIndex={selectedIndex}
            onChanged={({ index = 0 }) => setSelectedIndex(index)}
          />
        }
      />
      <View style={styles.page}>
        {tabs.map((matchType, index) => (
          <KeepAliveView key={matchType} isShown={index === selectedIndex}>
            <Results matchType={matchType} />
          </KeepAliveView>
        ))}
      </View>
    </View>
  );
}

function Results({ matchType }: { readonly matchType: ResultsMatchType }) {
  const controller = useController(ResultsController, matchType);
  useEffect(() => controller.load(), [controller]);
  // No reload while another page covers the list: that page shows one of its games.
  const isFocused = useIsPageFocused();
  // What `followDay` returns goes to React as the effect's cleanup, which runs when the page loses
  // its focus, the controller changes or the tab unmounts. When the focus comes back, the effect
  // calls `followDay` again.
  useEffect(() => (isFocused ? controller.followDay() : undefined), [controller, isFocused]);
  return (
    <>
      <PopupTrigger places={popupPlaces[matchType]} />
      <ResultsFilterBar matchType={matchType} />
      <ResultsList matchType={matchType} />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
