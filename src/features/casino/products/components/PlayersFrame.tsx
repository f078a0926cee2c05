import { type ComponentProps, useState } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { GameFrame } from "@/features/web/components/GameFrame";
import { PokerPageSkeleton } from "@/ui_kit/skeletons/casinoSkeletons";
import { gameOwner } from "../../game/gameOwner";

interface Props
  extends Pick<
    ComponentProps<typeof GameFrame>,
    "place" | "close" | "policy" | "reloadsAfterPayment"
  > {
  /** Returns the launch URL for the current player. */
  readonly findUrl: () => string;
}

/** A third-party product in a frame. It reloads for another player or currency. */
export function PlayersFrame(props: Props) {
  const owner = useController(UserSessionController, gameOwner);
  return owner === undefined ? <PokerPageSkeleton /> : <OwnFrame key={owner} {...props} />;
}

function OwnFrame({ findUrl, ...frame }: Props) {
  // Kept in state: a new token must not reload the frame.
  const [url, setUrl] = useState(findUrl);
  return (
    <GameFrame
      {...frame}
      url={url}
      skeleton={<PokerPageSkeleton />}
      error={{
        title: translate("CASINO.CASINO_FRAME.ERROR.TITLE"),
        text: translate("CASINO.CASINO_FRAME.ERROR.TEXT"),
      }}
      onRetry={() => setUrl(findUrl())}
    />
  );
}
