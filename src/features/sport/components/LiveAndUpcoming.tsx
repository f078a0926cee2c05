/*
 * Shows one of two game lists, live or upcoming, under an app bar whose segmented control switches
 * between them. The chosen segment isn't local state: it is read from navigationValues and written
 * back there, under a separate key for sports and for e-sports. The index that comes back decides
 * which list is shown and, for sports, which filter button the bar has. A list is first made when
 * its segment is opened, then stays mounted and is only hidden.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBarFilterSportButton } from "@/features/sport/components/MainAppBarFilterSportButton";
import { MainAppBarFavoriteButton } from "@/features/stars/components/MainAppBarFavoriteButton";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { MainAppBarSearchButton } from "@/page_frame/app_bar/MainAppBarSearchButton";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { LiveSportsController } from "../lists/LiveSportsController";
import type { SportListMode } from "../lists/liveRequests";
import { LiveGamesList } from "./LiveGamesList";
import { PrematchFilterButton } from "./PrematchFilterButton";
import { PrematchGamesList } from "./PrematchGamesList";

interface Props {
  readonly mode: SportListMode;
}

/** Live and upcoming games, with a switch between them. */
export function LiveAndUpcoming({ mode }: Props) {
  const half = mode === "sport" ? "sportIndex" : "eSportIndex";
  // With no stored index the page opens on the live games. Every index other than 1 also counts as
  // live, so one of the two lists is always shown.
  const { index = 0 } = useNotifier(navigationValues, (values) => values.read(half));
  const isLive = index !== 1;
  const liveCount = useController(LiveSportsController, (live) => live.gamesCount, mode);
  const [visited, setVisited] = useState({ live: isLive, upcoming: !isLive });
  // Setting state while rendering makes React render again before it draws the children, so the
  // newly chosen list is there at once. Opened on live, visited is { live: true, upcoming: false
  // }; when the index becomes 1, both turn true. The condition is then false, which ends the
  // repetition.
  if (isLive ? !visited.live : !visited.upcoming) setVisited({ live: true, upcoming: true });

  // React skips an element that is the same object as last time, so a new live count or a switch
  // of segment doesn't by itself render the lists again.
  const live = useMemo(() => <LiveGamesList mode={mode} />, [mode]);
  const upcoming = useMemo(() => <PrematchGamesList mode={mode} />, [mode]);
  const segments = (
    <AppBarBottomSegmentedControl
      selectedIndex={isLive ? 0 : 1}
      titles={[translate("SPORT.LIVE.TITLE"), translate("SPORT.PRE_MATCH.TITLE")]}
      counts={[liveCount]}
      onChanged={(value) => navigationValues.setValue(half, value)}
    />
  );
  return (
    <View style={styles.page}>
      {mode === "sport" ? (
        <MainAppBar
          titleControl={
            <>
              {/* The filter comes first: a long balance hides the last buttons. */}
              {isLive ? <MainAppBarFilterSportButton /> : <PrematchFilterButton />}
              <MainAppBarSearchButton section="sport" />
              <MainAppBarFavoriteButton kind="sport" />
            </>
          }
          actions={<AppBarAccountArea kind="sport" />}
          bottom={segments}
        />
      ) : (
        <MainAppBar
          title={translate("SPORT.ESPORT.TITLE")}
          actions={<MainAppBarSearchButton section="sport" />}
          bottom={segments}
        />
      )}
      <View style={styles.page}>
        {visited.live && <KeepAliveView isShown={isLive}>{live}</KeepAliveView>}
        {visited.upcoming && <KeepAliveView isShown={!isLive}>{upcoming}</KeepAliveView>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
