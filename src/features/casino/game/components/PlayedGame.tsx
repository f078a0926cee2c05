import { useEffect, useEffectEvent, useRef, useState } from "react";
import { showUnavailableToast } from "@/core/links/showUnavailableToast";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import type { CasinoGameLaunch } from "@/core/navigation/pages";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { gameOwner } from "../gameOwner";
import { GameCover } from "./GameCover";
import { GameSession } from "./GameSession";
import { useAutoRotate } from "./useAutoRotate";

interface Props {
  readonly game: CasinoGameLaunch;
  readonly close: () => void;
}

/** A game while its page is open. It may start for fun and go on for money. */
export function PlayedGame({ game, close }: Props) {
  const [mode, setMode] = useState(game.mode);
  const owner = useController(UserSessionController, gameOwner);
  const isTurned = useAutoRotate();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const playForReal = () => {
    if (isOpen.current) setMode("real");
    // The page has closed, as after a login with a second factor: open the game again.
    else openCasinoGame({ ...game, mode: "real" });
  };
  // The page may have opened before the feature flags of a player who has just logged in were loaded,
  // and these may switch the casino off.
  const isGone = !useHasCasino() && game.isOfCasino === true && mode === "real";
  const leave = useEffectEvent(() => {
    close();
    showUnavailableToast();
  });
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);
  if (isGone) return <GameCover {...game} />;
  return (
    <GameSession
      key={`${owner} ${mode}`}
      game={{ ...game, mode }}
      isOwnerKnown={owner !== undefined}
      isTurned={isTurned}
      close={close}
      playForReal={playForReal}
    />
  );
}
