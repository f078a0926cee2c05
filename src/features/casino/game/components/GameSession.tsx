/*
 * Lays out a game's page: an app bar, where there's room or a need for one, and below it one of
 * three contents. While the owner is unknown that is the cover, then a request to verify if one is
 * due, and otherwise the running game. `PlayedGame` keys this component by owner and mode, so a
 * change of either mounts a new session and with it a new game.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { casinoValues } from "@/core/brand/casinoValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { CasinoGameLaunch } from "@/core/navigation/pages";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { needsGameVerification } from "@/core/session/needsGameVerification";
import { useController } from "@/core/state/useController";
import { usePageController } from "@/core/state/usePageController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { RegulatorLogo } from "@/features/content/components/RegulatorLogo";
import { useRealityCheck } from "@/features/responsible_gaming/session/components/useRealityCheck";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { CountdownController } from "../CountdownController";
import { GameClock } from "./GameClock";
import { GameCover } from "./GameCover";
import { RunningGame } from "./RunningGame";

interface Props {
  readonly game: CasinoGameLaunch;
  /**
   * False while the player's profile loads. No launch URL is built until then, because
   * `RunningGame` isn't mounted.
   */
  readonly isOwnerKnown: boolean;
  /** The phone is in landscape. */
  readonly isTurned: boolean;
  readonly close: () => void;
  /**
   * In `PlayedGame` this switches the mode to "real", which changes the key and replaces this
   * whole session.
   */
  readonly playForReal: () => void;
}

/** One game of one player, for fun or for money, with its clock. */
export function GameSession({ game, isOwnerKnown, isTurned, close, playForReal }: Props) {
  const { gameId, title, mode, cover } = game;
  const isReal = mode === "real";
  const showsSession = casinoValues.showsGameSession;
  // The second argument is true only if all three hold: the brand shows the session, the game is
  // for money and the site shows the net win. A game for fun passes false.
  const clock = usePageController(CountdownController, (clock) =>
    clock.startForGame(gameId, showsSession && isReal && siteConfig().casino.netWin),
  );
  useRealityCheck();
  // Worked out again when the session changes, so the game can start as soon as the player is
  // verified, without reopening the page. Play for fun never asks.
  const mustVerify = useController(UserSessionController, () => isReal && needsGameVerification());
  // Read from the context and not with the library's hook, which throws without a provider. Here
  // null just means no side insets.
  const insets = useContext(SafeAreaInsetsContext);
  // A phone in landscape gives the bar's height to the game, unless the brand has to show the
  // session. Without the bar, the game itself must keep clear of the top inset.
  const hasBar = !isTurned || showsSession;
  return (
    <>
      {hasBar && (
        <MainAppBar
          titleControl={showsSession && <RegulatorLogo />}
          title={showsSession ? translate("CASINO.CASINO_FRAME.APPBAR.CENTER_TITLE") : title}
          clock={showsSession && isReal ? <GameClock clock={clock} /> : undefined}
          actions={<AppBarAccountArea kind="casino" place="casino_frame" />}
        />
      )}
      <View
        style={[
          styles.game,
          {
            paddingTop: hasBar ? 0 : insets?.top,
            // Keeps clear of the camera, whichever side it's on.
            paddingHorizontal: Math.max(insets?.left ?? 0, insets?.right ?? 0),
            // Android's navigation buttons would cover those of the game; an iPhone has only a thin line
            // there.
            paddingBottom: runningPlatform === "android" ? insets?.bottom : 0,
          },
        ]}
      >
        {!isOwnerKnown ? (
          <GameCover title={title} cover={cover} />
        ) : mustVerify ? (
          <VerificationNeeded />
        ) : (
          <RunningGame game={game} close={close} playForReal={playForReal} />
        )}
      </View>
    </>
  );
}

const VerificationNeeded = () => (
  <EmptyStateView
    drawing="person"
    title={translate("CASINO.CASINO_GAME_ITEM.VERIFY_ERROR_TITLE")}
    text={translate("CASINO.CASINO_GAME_ITEM.VERIFY_ERROR_SUBTITLE")}
    action={{
      text: translate("CASINO.CASINO_GAME_ITEM.VERIFY_BUTTON"),
      onTap: () => openPage("DocumentsPage"),
    }}
  />
);

const styles = StyleSheet.create({ game: { flex: 1 } });
