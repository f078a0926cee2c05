/*
 * Shows the achievements' website in a web view, with rules that turn some of its links into
 * actions of the app. Address and rules are made once per mounted PlayersSite, and the player's id
 * as its key decides when that starts over.
 */
import { useState } from "react";
import { openCasinoSlotsTab } from "@/core/navigation/mainTabOpeners";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WebPageView } from "@/features/web/components/WebPageView";
import { casinoGameRule, depositRule } from "@/features/web/frame_links/frameLinkRules";
import { buildMiniGameUrl } from "@/features/web/mini_games/buildMiniGameUrl";

const site = {
  subdomain: "achievements",
  source: 1,
  // A function, so that the rules are built when a page opens and not when this module loads.
  // useState below gets it uncalled and runs it once.
  rules: () => [
    depositRule("casino"),
    casinoGameRule(),
    { url: "/casino/", act: openCasinoSlotsTab },
  ],
};

/** The achievements' own website, for brands that have one. It reloads for another player. */
export function AchievementsWebPage(props: PageProps<"AchievementsWebPage">) {
  const player = useController(UserSessionController, () => currentUserId());
  return <PlayersSite key={player} {...props} />;
}

function PlayersSite({ close }: PageProps<"AchievementsWebPage">) {
  // Held in state, so that a new render doesn't build another address and disturb the open
  // website.
  const [url] = useState(() => buildMiniGameUrl(site));
  const [rules] = useState(site.rules);
  return <WebPageView url={url} rules={rules} close={close} />;
}
