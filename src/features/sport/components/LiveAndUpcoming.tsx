import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { SegmentedControl } from "@/ui_kit/SegmentedControl";
import { LiveSportsController } from "../lists/LiveSportsController";
import type { SportListMode } from "../lists/liveRequests";
import { SportFilterController } from "../lists/SportFilterController";
import { LiveGamesList } from "./LiveGamesList";
import { PrematchGamesList } from "./PrematchGamesList";

/** The live and the upcoming games, one tap apart. */
export function LiveAndUpcoming({ mode }: { readonly mode: SportListMode }) {
  const filter = useController(SportFilterController);
  const kind = useController(SportFilterController, ({ listKind }) => listKind);
  const liveCount = useController(LiveSportsController, (live) => live.gamesCount, mode);
  return (
    <View style={styles.page}>
      <View style={styles.segments}>
        <SegmentedControl
          segments={[
            { value: "live", label: translate("SPORT.LIVE.TITLE"), count: liveCount },
            { value: "prematch", label: translate("SPORT.PRE_MATCH.TITLE") },
          ]}
          selected={kind}
          onChanged={(kind) => filter.setListKind(kind)}
        />
      </View>
      {kind === "live" ? <LiveGamesList mode={mode} /> : <PrematchGamesList mode={mode} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  segments: { padding: 8 },
});
