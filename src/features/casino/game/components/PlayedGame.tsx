import { useEffect, useEffectEvent, useRef, useState } from "react";
import { areFlagsLate } from "@/core/config/featureSwitch";
import { hasCasino } from "@/core/config/hasCasino";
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
  const [{ mode, hadCasino }, begin] = useState(() => beginningOf(game.mode));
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
    if (isOpen.current) begin(beginningOf("real"));
    // The page has closed, as after a login with a second factor: open the game again.
    else openCasinoGame({ ...game, mode: "real" });
  };
  // The page may have opened before the feature flags of a player who has just logged in were loaded,
  // and these may switch the casino off. If they come late, the player may be in the middle of a round,
  // and goes on.
  const mayGoOn = useHasCasino() || (hadCasino && areFlagsLate());
  const isGone = !mayGoOn && game.isOfCasino === true && mode === "real";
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

const beginningOf = (mode: CasinoGameLaunch["mode"]) => ({ mode, hadCasino: hasCasino() });
