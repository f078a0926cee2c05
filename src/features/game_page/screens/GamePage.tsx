/*
 * Draws the page of one game around a single subscription controller, which is started here and
 * handed to the app bar, the video, the body and the hints tracker. The title, the buttons and the
 * body take what they need from that controller, so it is the one state they share. The body shows
 * one of four things: a notice that the game wasn't found, the game itself, a skeleton while there
 * is no game yet, or an error with a retry button.
 */
import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { manualRetries } from "@/core/backend/manualRetries";
import { translate } from "@/core/localization/translate";
import { openSportLiveTab } from "@/core/navigation/mainTabOpeners";
import type { PageProps } from "@/core/navigation/PageProps";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { DudBuilderController } from "@/features/betslip/builder/DudBuilderController";
import { DudBuilderSwitch } from "@/features/betslip/components/builder/DudBuilderSwitch";
import { NotificationsAppBarBtn } from "@/features/notices/bell/components/NotificationsAppBarBtn";
import { RaceView } from "@/features/racing/components/RaceView";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { usePlayingBroadcast } from "@/features/sport/event/video/usePlayingBroadcast";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { canHaveStar } from "@/features/stars/canHaveStar";
import { FavoriteSportBtn } from "@/features/stars/components/FavoriteSportBtn";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { ChatAppBarBtn } from "../components/ChatAppBarBtn";
import { DudBuilderAppBarBtn } from "../components/DudBuilderAppBarBtn";
import { GameVideo } from "../components/GameVideo";
import { GameNotice } from "../components/market/GameNotice";
import { GamePageSkeleton } from "../components/market/GamePageSkeleton";
import { GameTitle } from "../components/market/GameTitle";
import { HintsViewTracker } from "../components/market/HintsViewTracker";
import { MarketsList } from "../components/market/MarketsList";
import { DudInsightsSection } from "../insights/components/DudInsightsSection";
import { TrackedTop } from "../tracker/components/TrackedTop";

export function GamePage({ arguments: { gameId, asModalSheet } }: PageProps<"GamePage">) {
  const page = usePageController(GameSubscriptionController, (page) => page.start(gameId));
  const builder = usePageController(DudBuilderController, (builder) => {
    // In a modal sheet the builder isn't started, though `GameView` receives the controller all
    // the same. Elsewhere it gets the subscription controller itself, so `page` has to be created
    // before it.
    if (!asModalSheet) builder.start(page);
  });
  const boosts = useController(BoostedSelectionsController);
  useEffect(() => {
    // The request lasts as long as this game is on the page. If `gameId` changes, React runs the
    // cleanup for the old game before it asks for the new one.
    const forget = boosts.requestFor(gameId);
    return () => {
      // The order matters: the request is withdrawn first, so that the refresh runs without it.
      forget();
      boosts.refresh();
    };
  }, [boosts, gameId]);
  return (
    <View style={styles.page}>
      <MainAppBar titleControl={<GameTitle page={page} />} actions={<GameActions page={page} />} />
      <GameVideo {...{ gameId, page }} />
      <GameView page={page} builder={builder} />
      <HintsViewTracker page={page} />
    </View>
  );
}

/** The app bar's buttons for the game: bet builder, chat, notifications and favourite. */
function GameActions({ page }: { readonly page: GameSubscriptionController }) {
  // With the status "gameNotFound" there are no fields, even if a game is still held, so all of
  // the buttons disappear together.
  const fields = useNotifier(page, ({ status, game }) =>
    status === "gameNotFound" ? undefined : game?.fields,
  );
  // Keeps the same array from one render to the next. A literal in the markup would be a new prop
  // value each time.
  const gameIds = useMemo(() => [page.gameId], [page.gameId]);
  if (!fields) return null;
  return (
    <>
      <DudBuilderAppBarBtn page={page} />
      <ChatAppBarBtn gameId={page.gameId} />
      <NotificationsAppBarBtn gameIds={gameIds} />
      {canHaveStar(fields) && (
        <View style={styles.star}>
          <FavoriteSportBtn game={fields} source="gameView" isInAppBar />
        </View>
      )}
    </>
  );
}

interface ViewProps {
  readonly page: GameSubscriptionController;
  readonly builder: DudBuilderController;
}

function GameView({ page, builder }: ViewProps) {
  const status = useNotifier(page, ({ status }) => status);
  // Whether there is a game is enough here, since the views below read its contents from `page`
  // themselves.
  const hasGame = useNotifier(page, ({ game }) => game !== undefined);
  // While a broadcast of this game is playing, the list goes without `TrackedTop`, and so without
  // scoreboard and tracker.
  const isWatched = usePlayingBroadcast(page.gameId) !== undefined;
  // False as long as there is no game. That does no harm, because the value is only used once
  // `hasGame` is true.
  const isRace = useNotifier(page, ({ game }) => !!game && isRacingSport(game.fields.sport.id));
  // Comes before the check for a game, so a game that was shown until now gives way to this
  // notice.
  if (status === "gameNotFound") {
    return (
      <EmptyStateView
        drawing="pitch"
        title={translate("GAME_VIEW.EVENT_OVER_TITLE")}
        text={translate("GAME_VIEW.EVENT_OVER_SUBTITLE")}
        action={{
          text: translate("GAME_VIEW.BUTTON_EVENT_OVER"),
          onTap: openSportLiveTab,
        }}
      />
    );
  }
  // Comes before the check for an error: if the subscription fails later on, the game that has
  // already arrived stays on the page instead of being replaced by the error view.
  if (hasGame) {
    return (
      <>
        {isRace ? (
          <RaceView page={page} />
        ) : (
          <MarketsList
            page={page}
            top={
              <>
                {!isWatched && <TrackedTop page={page} />}
                <DudInsightsSection page={page} />
                <DudBuilderSwitch builder={builder} />
              </>
            }
          />
        )}
        <GameNotice page={page} />
      </>
    );
  }
  // Without a game, each status other than "error" counts as loading.
  if (status !== "error") return <GamePageSkeleton />;
  return (
    <EmptyStateView
      drawing="plug"
      title={translate("GAME_VIEW.ERROR_TITLE")}
      text={translate("GAME_VIEW.ERROR_TEXT")}
      action={{ text: translate("GAME_VIEW.RETRY"), onTap: () => manualRetries.run(page.retry) }}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  star: { width: 44, alignItems: "center" },
});
