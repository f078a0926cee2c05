/*
 * Opens a partner's game at an address built from its entry in miniGamePages. The address and link
 * rules are fixed per mount, and the player's id is the key that forces a new mount.
 */
import { useState } from "react";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WebPageView } from "../components/WebPageView";
import { buildMiniGameUrl } from "../mini_games/buildMiniGameUrl";
import { miniGamePages } from "../mini_games/miniGamePages";

/** Remounts for another player, but not after a reconnect. */
export function MiniGamePage(props: PageProps<"MiniGamePage">) {
  const player = useController(UserSessionController, () => currentUserId());
  return <PlayersGame key={player} {...props} />;
}

function PlayersGame({ arguments: { game, title }, close }: PageProps<"MiniGamePage">) {
  const page = miniGamePages[game];
  // Built once, so a render in the middle of a game can't change the address.
  const [url] = useState(() => buildMiniGameUrl(page));
  // React calls the function without arguments, so sportRules falls back to its "casino" balance.
  const [rules] = useState(page.rules);
  return (
    <WebPageView
      title={title || (page.titleKey && translate(page.titleKey))}
      url={url}
      rules={rules}
      reloadsAfterPayment
      close={close}
    />
  );
}
