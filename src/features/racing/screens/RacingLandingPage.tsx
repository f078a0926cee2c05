/*
 * Switches between horse and greyhound races. The choice is kept in `navigationValues` rather than
 * in the page: a tap on a segment writes "racingIndex", and the notifier renders the page again
 * with the new index. Each list is first mounted when it's selected, and afterwards stays mounted
 * while the other is shown.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { usePageFrame } from "@/page_frame/PageFrame";
import { RacingDayTabs } from "../components/RacingDayTabs";

/** Horse and greyhound races, with a switch between them. */
export function RacingLandingPage({ arguments: titled }: PageProps<"RacingLandingPage">) {
  const isTab = usePageFrame().kind === "tab";
  const { index = 0 } = useNotifier(navigationValues, (values) => values.read("racingIndex"));
  const areDogs = index === 1;
  const [visited, setVisited] = useState({ horses: !areDogs, dogs: areDogs });
  // Setting state while rendering makes React start over at once with the new value. One kind has
  // been visited from the start, so a first switch means both have. After that the condition is
  // false, which prevents a loop.
  if (areDogs ? !visited.dogs : !visited.horses) setVisited({ horses: true, dogs: true });
  // The elements keep their identity, so React can skip both lists when this page renders again
  // just to switch between them.
  const horses = useMemo(() => <RacingDayTabs type="horseRacing" />, []);
  const dogs = useMemo(() => <RacingDayTabs type="greyhounds" />, []);
  const segments = (
    <AppBarBottomSegmentedControl
      selectedIndex={areDogs ? 1 : 0}
      titles={[translate("RACING.HORSE_RACING.TITLE"), translate("RACING.GREYHOUNDS.TITLE")]}
      onChanged={(value) => navigationValues.setValue("racingIndex", value)}
    />
  );
  // In a tab, the switch stands alone at the top; otherwise it sits under the page's own app bar.
  // An empty title falls back to the general one, as a missing one does.
  return (
    <View style={styles.page}>
      {isTab ? (
        <View style={styles.segments}>{segments}</View>
      ) : (
        <MainAppBar
          title={titled?.title || translate("RACING.TITLE")}
          actions={<AppBarAccountArea kind="sport" />}
          bottom={segments}
        />
      )}
      <View style={styles.page}>
        {visited.horses && <KeepAliveView isShown={!areDogs}>{horses}</KeepAliveView>}
        {visited.dogs && <KeepAliveView isShown={areDogs}>{dogs}</KeepAliveView>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, segments: { paddingTop: 8 } });
