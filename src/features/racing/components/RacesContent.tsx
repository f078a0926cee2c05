/*
 * Connects a race subscription to `PageContent`: its status, the caller's `isEmpty` and the texts
 * for each state go in, and the races come as `children`. A retry refreshes the same list whose
 * status is watched here.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

interface Props {
  readonly list: GameListSubscription;
  /** Whether there are no races to show, for whatever reason. */
  readonly isEmpty: boolean;
  /**
   * May be left out if the races are drawn elsewhere: `RacingDayTabs` uses this component just for
   * the time when it has no rows.
   */
  readonly children?: ReactNode;
}

/** Races with their loading, error and empty state. */
export function RacesContent({ list, isEmpty, children }: Props) {
  // Only the status is read from the list. Emptiness comes from the caller, who may show just some
  // of the list's games.
  const status = useNotifier(list, ({ status }) => status);
  return (
    <PageContent
      status={status}
      isEmpty={isEmpty}
      skeleton={<RacesSkeleton />}
      empty={{
        drawing: "track",
        title: translate("RACING.NO_RACES.TITLE"),
        text: translate("RACING.NO_RACES.TEXT"),
      }}
      errorTitle={translate("RACING.ERROR")}
      onRetry={() => list.refresh()}
    >
      {children}
    </PageContent>
  );
}

const RacesSkeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(6, () => (
      <Row style={styles.row}>
        <SkeletonBlock width={20} height={20} radius={10} />
        <SkeletonBlock width={160} height={14} radius={4} />
      </Row>
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({
  skeleton: { gap: 0 },
  row: { height: 48, paddingHorizontal: 16 },
});
