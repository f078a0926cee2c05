/*
 * Shows the tournaments of one product as a list of cards, with a skeleton, an error or an empty
 * state in its place when needed. The list and its load status are picked from the controller by
 * type, while the filter belongs to both types. PageContent gets the status and the emptiness and
 * chooses what to show; a retry goes back to the controller.
 */
import { useCallback } from "react";
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CollapsingList } from "@/ui_kit/lists/CollapsingList";
import { TournamentCardSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import type { Tournament } from "../Tournament";
import { TournamentsController } from "../TournamentsController";
import type { TournamentType } from "../tournamentCodes";
import { TournamentCard } from "./TournamentCard";

interface Props {
  readonly type: TournamentType;
}

/** The tournaments of the casino, or those of sport. */
export function TournamentsView({ type }: Props) {
  const controller = useController(TournamentsController);
  const tournaments = useController(TournamentsController, (all) => all[type].tournaments);
  const status = useController(TournamentsController, (all) => all[type].status);
  // Tells apart two reasons for an empty list: the player's filter fits nothing, or there are no
  // tournaments now.
  const isCustom = useController(TournamentsController, (all) => all.isCustomFilter);
  // The function stays the same until the type changes, so other renders don't give the list a new
  // one. The type is also the place that the cards get.
  const renderItem = useCallback(
    ({ item }: { item: Tournament }) => <TournamentCard tournament={item} place={type} />,
    [type],
  );
  return (
    <PageContent
      status={status}
      isEmpty={tournaments.length === 0}
      skeleton={
        <SkeletonPage style={styles.skeleton}>
          {repeat(3, () => (
            <TournamentCardSkeleton />
          ))}
        </SkeletonPage>
      }
      empty={isCustom ? nothingFits() : nothingNow()}
      errorTitle={translate("TOURNAMENTS.ERROR")}
      onRetry={controller.loadTournaments}
    >
      <CollapsingList
        data={tournaments}
        keyExtractor={keyOf}
        renderItem={renderItem}
        // With it, a new filter would insert rows above the visible ones and scroll the filters away.
        maintainVisibleContentPosition={{ disabled: true }}
      />
    </PageContent>
  );
}

/**
 * A function and not a constant, so the texts are translated at render and not once when the
 * module loads.
 */
const nothingNow = () =>
  ({
    drawing: "star",
    title: translate("TOURNAMENTS.EMPTY_PAGE.TITLE"),
    text: translate("TOURNAMENTS.EMPTY_PAGE.SUB_TITLE"),
  }) as const;

const nothingFits = () =>
  ({
    drawing: "magnifier",
    title: translate("TOURNAMENTS.EMPTY_FILTERS.TITLE"),
    text: translate("TOURNAMENTS.EMPTY_FILTERS.SUB_TITLE"),
  }) as const;

/**
 * Defined outside the component, so the list gets the same function in each render. List keys must
 * be strings, hence the conversion.
 */
const keyOf = ({ id }: Tournament) => String(id);

const styles = StyleSheet.create({ skeleton: { paddingTop: 8 } });
