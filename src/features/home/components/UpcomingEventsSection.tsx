/*
 * Lists the next games under a title and a strip of periods, where the site has the feature on.
 * One controller, started with the section, holds the status, the games and the chosen period; the
 * strip changes the period there, and the section redraws from what the controller reports. Rows
 * get just an id and look their game up in the same controller. The strip and the cards mount in
 * turn rather than all at once.
 */
import { StyleSheet, View } from "react-native";
import { isOnItsWay } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { GameCard } from "@/features/sport/components/GameCard";
import { GameCardInTurn } from "@/features/sport/components/GameCardInTurn";
import { InTurn } from "@/ui_kit/lists/InTurn";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { UpcomingEventsController } from "../UpcomingEventsController";
import { UpcomingPeriods } from "./UpcomingPeriods";

/**
 * The switch is checked out here, so that without the feature no controller is started.
 */
export const UpcomingEventsSection = () =>
  siteConfig().features.upcomingEvents.enabled && <UpcomingEvents />;

/** Always the same, so that it isn't drawn anew with the section. */
const gamesToCome = repeat(3, () => <GameRowSkeleton />);

/** The games that start next. */
function UpcomingEvents() {
  // A short list is enough here; the title's button opens the page with all the games.
  const list = usePageController(UpcomingEventsController, (list) => list.start({ isShort: true }));
  const status = useNotifier(list, ({ status }) => status);
  const games = useNotifier(list, ({ games }) => games);
  const isEmpty = games.length === 0;
  // A reload while games are listed doesn't count as waiting, so the home page isn't held up by
  // it.
  const isWaiting = isEmpty && isOnItsWay(status);
  useSectionWait(isWaiting);
  // After a failure without any games the whole section goes, its title and chips included. If
  // games are left, it stays: they're locked, and a note offers to retry.
  if (isEmpty && status === "error") return null;
  return (
    <View style={styles.section}>
      <SectionTitle
        title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.UPCOMING_EVENTS.TITLE")}
        onViewAll={() => openPage("UpcomingEventsPage")}
      />
      <View style={styles.periods}>
        <InTurn isInSight>
          <UpcomingPeriods list={list} />
        </InTurn>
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
          // The title and the chips come first, and take the room of some.
          <GameCardInTurn key={id} index={index + 2}>
            <UpcomingGame list={list} gameId={id} isLocked={status === "error"} />
          </GameCardInTurn>
        ))}
      </SectionContent>
    </View>
  );
}

interface GameProps {
  readonly list: UpcomingEventsController;
  readonly gameId: number;
  /**
   * Set while the list's status is an error, when the prices may be outdated.
   */
  readonly isLocked: boolean;
}

function UpcomingGame({ list, gameId, isLocked }: GameProps) {
  // Each row follows its own game through the list. If the lookup finds none, the row renders
  // nothing.
  const game = useNotifier(list, () => list.find(gameId));
  return (
    game && (
      <GameCard
        game={game}
        headMarketFilter="winner"
        isLocked={isLocked}
        source="top_upcoming_events"
      />
    )
  );
}

/**
 * The fixed 40 holds the place of the chips until their turn to mount comes, so that the games
 * below don't jump.
 */
const styles = StyleSheet.create({ section: { paddingVertical: 8 }, periods: { height: 40 } });
