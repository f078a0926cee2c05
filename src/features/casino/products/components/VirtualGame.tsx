import type { CasinoGame } from "@/core/content/CasinoGame";
import { depositSentinelUrl } from "@/core/links/gameSentinels";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { answer, type FramePolicy } from "@/features/web/frame_links/FrameHost";
import { openDepositFromFrame } from "@/features/web/frame_links/openDepositFromFrame";
import { buildVirtualSportsLaunchUrl } from "../../game/buildVirtualSportsLaunchUrl";
import { LoginAttention } from "./LoginAttention";
import { PlayersFrame } from "./PlayersFrame";

interface Props {
  readonly game: CasinoGame;
  readonly close: () => void;
}

/**
 * Opens the deposit page, for the sports balance, when a game asks for it. All other URLs load in the
 * frame.
 */
const policy: FramePolicy = (address, frame) => {
  const asksForDeposit = [depositSentinelUrl, `${depositSentinelUrl}/`].includes(address);
  return answer(asksForDeposit ? () => openDepositFromFrame(frame, "sport") : undefined, frame);
};

/** A game of virtual sports. Guests can only open those with a demo mode. */
export function VirtualGame({ game, close }: Props) {
  const isGuest = useController(UserSessionController, () => currentUserId() === "");
  if (isGuest && !game.modes?.funMode) return <LoginAttention />;
  return (
    <PlayersFrame
      key={game.externalId}
      findUrl={() => buildVirtualSportsLaunchUrl(game.externalId)}
      place="virtual_page"
      close={close}
      policy={policy}
      reloadsAfterPayment
    />
  );
}
