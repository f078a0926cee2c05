import { useState } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { CasinoGameLaunch } from "@/core/navigation/pages";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { CmsLogosController } from "@/features/content/CmsLogosController";
import { GameFrame } from "@/features/web/components/GameFrame";
import { buildGameLaunchUrl } from "../buildGameLaunchUrl";
import { GameCover } from "./GameCover";

interface Props {
  readonly game: CasinoGameLaunch;
  readonly close: () => void;
  readonly playForReal: () => void;
}

/** The game itself. `PlayedGame` mounts a new one for another player. */
export function RunningGame({ game, close, playForReal }: Props) {
  const { gameId, title, cover } = game;
  const logo = useController(CmsLogosController, ({ logo }) => logo) ?? siteConfig().partner.logo;
  const findUrl = () => buildGameLaunchUrl({ ...game, logo });
  // Kept in state: a new token or logo must not reload a running game.
  const [url, setUrl] = useState(findUrl);
  const [hasBegun, setBegun] = useState(false);
  const error = hasBegun ? "BREAK" : "ERROR";
  return (
    <GameFrame
      url={url}
      place={`casino_frame_${title}`}
      close={close}
      playForReal={playForReal}
      reloadsAfterPayment={game.mode === "real"}
      skeleton={<GameCover title={title} cover={cover} />}
      error={{
        title: translate(`CASINO.CASINO_FRAME.${error}.TITLE`),
        text: translate(`CASINO.CASINO_FRAME.${error}.TEXT`),
      }}
      onStatus={(status) => status === "loaded" && setBegun(true)}
      onRetry={() => setUrl(findUrl())}
      // Only the type is logged: the error's URL and text may contain the token.
      onError={({ type }) =>
        logAnalyticsEvent("casino_error", {
          // The space belongs to the name.
          "user_id ": currentUserId(),
          error_text: type.toLowerCase(),
          game_id: gameId,
        })
      }
    />
  );
}
