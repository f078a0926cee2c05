/*
 * Shows a short list of games that are yet to begin, under a title and chips for the period, or
 * nothing where the site has the feature turned off. One page controller, started with `isShort`,
 * holds the state that the parts share: the chips change its period, the title's link passes that
 * period on to the full page, and the retry buttons refresh it. The section itself reads only the
 * status and the games, and hands each card an id with which it looks up its own game.
 */
import { useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { isLoadPending } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { useMoveNote } from "@/ui_kit/buttons/useMoveNote";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { DeferredGameCard } from "../../components/DeferredGameCard";
import { GameCard } from "../../components/GameCard";
import { competitionHeight } from "../../components/GameCardTop";
import { UpcomingEventsController } from "../UpcomingEventsController";
import type { SectionProps } from "./SectionProps";
import { UpcomingPeriods } from "./UpcomingPeriods";

/**
 * The switch is checked outside `UpcomingEvents`, so that its hooks, and with them the
 * controller's start, don't run at all where the feature is off.
 */
export const UpcomingEventsSection = ({ source = "top_upcoming_events" }: SectionProps) =>
  siteConfig().features.upcomingEvents.enabled && <UpcomingEvents source={source} />;

/** A constant, so that it doesn't re-render with the section. */
const gamesToCome = repeat(3, () => (
  <View style={{ paddingTop: competitionHeight }}>
    <GameRowSkeleton />
  </View>
));

/** Upcoming games, soonest first. */
function UpcomingEvents({ source }: { readonly source: string }) {
  const list = usePageController(UpcomingEventsController, (list) => list.start({ isShort: true }));
  const status = useNotifier(list, ({ status }) => status);
  const games = useNotifier(list, ({ games }) => games);
  const isEmpty = games.length === 0;
  // An empty list alone can also mean that there are no games in the period, so the status has to
  // tell the two apart.
  const isWaiting = isEmpty && isLoadPending(status);
  useSectionWait(isWaiting);
  const noteMove = useMoveNote();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list only when games have moved.
  useLayoutEffect(noteMove, [games]);
  // A failure without games removes the whole section, title and chips included. If games are
  // still there from before, they stay, with a note above them. The return has to come after the
  // hooks, which React needs in the same order on each render.
  if (isEmpty && status === "error") return null;
  return (
    <View style={styles.section}>
      <SectionTitle
        title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.UPCOMING_EVENTS.TITLE")}
        onViewAll={() => openPage("UpcomingEventsPage", { period: list.selected })}
      />
      <View style={styles.periods}>
        <DeferredMount isUrgent>
          <UpcomingPeriods list={list} />
        </DeferredMount>
      </View>
      <SectionContent
        status={status}
        isEmpty={isEmpty}
        skeleton={gamesToCome}
        emptyText={translate("TOP.UPCOMING.EMPTY")}
        onRetry={() => list.refresh()}
      >
        {status === "error" && (
          <SectionNote text={translate("SPORT.OUTDATED")} onRetry={() => list.refresh()} />
        )}
        {games.map(({ id }, index) => (
          // +2, since title and chips take the space of two cards.
          <DeferredGameCard key={id} index={index + 2} showsCompetition>
            <UpcomingGame {...{ list, source }} gameId={id} />
          </DeferredGameCard>
        ))}
      </SectionContent>
    </View>
  );
}

interface GameProps {
  readonly list: UpcomingEventsController;
  readonly gameId: number;
  readonly source: string;
}

/**
 * Looks its game up by id, so new data for the game reaches the card through its own subscription.
 * Renders nothing once the controller no longer finds the game.
 */
function UpcomingGame({ list, gameId, source }: GameProps) {
  const game = useNotifier(list, () => list.find(gameId));
  const isLocked = useNotifier(list, ({ isStale }) => isStale);
  return game && <GameCard {...{ game, isLocked, source }} showsCompetition />;
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 }, periods: { height: 40 } });
