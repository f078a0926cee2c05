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

/** The game itself. It belongs to whoever started it: another player gets another one. */
export function RunningGame({ game, close, playForReal }: Props) {
  const { gameId, title, cover } = game;
  const logo = useController(CmsLogosController, ({ logo }) => logo) ?? siteConfig().partner.logo;
  const findUrl = () => buildGameLaunchUrl({ ...game, logo });
  // A new token or logo is no reason to begin anew.
  const [url, setUrl] = useState(findUrl);
  const [hasBegun, setBegun] = useState(false);
  const error = hasBegun ? "BREAK" : "ERROR";
  return (
    <GameFrame
      url={url}
      place={`casino_frame_${title}`}
      close={close}
      playForReal={playForReal}
      isForFun={game.mode === "fun"}
      skeleton={<GameCover title={title} cover={cover} />}
      error={{
        title: translate(`CASINO.CASINO_FRAME.${error}.TITLE`),
        text: translate(`CASINO.CASINO_FRAME.${error}.TEXT`),
      }}
      onStatus={(status) => status === "loaded" && setBegun(true)}
      onRetry={() => setUrl(findUrl())}
      // Its address and its words may hold the token.
      onError={({ type }) =>
        logAnalyticsEvent("casino_error", {
          // The blank belongs to the name.
          "user_id ": currentUserId(),
          error_text: type.toLowerCase(),
          game_id: gameId,
        })
      }
    />
  );
}
