import { useEffect, useState } from "react";
import { isDudInsightsEnabled } from "@/core/config/isDudInsightsEnabled";
import { log } from "@/core/diagnostics/log";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { DudInsightsController } from "../../../lists/DudInsightsController";
import type { GameSubscriptionController } from "../../GameSubscriptionController";
import { hintsUrl } from "../hintsPage";
import { DudInsightsHeader } from "./DudInsightsHeader";
import { DudInsightsWebView } from "./DudInsightsWebView";

/** Hints for bets on a game, where there are some. The player's choice to fold them holds for all games. */
export function DudInsightsSection({ page }: { readonly page: GameSubscriptionController }) {
  const { sections } = page;
  const isLive = useNotifier(page, ({ game }) => game?.fields.isLive);
  const isCovered = useController(
    DudInsightsController,
    (all) => isLive !== undefined && all.shouldShowDudInsights({ id: page.gameId, isLive }),
  );
  const player = useController(UserSessionController, () => currentUserId());
  const [url] = useState(hintsUrl);
  const [isExpanded, setExpanded] = useState(() =>
    sections.isGameViewSectionVisible("recommendedDudInsights"),
  );
  /** The company has nothing to say after all. */
  const [isHidden, setHidden] = useState(false);
  const hideReasons = [
    !(url && isDudInsightsEnabled()) && "feature_disabled",
    !isCovered && "match_id_missing",
    isHidden && "iframe_hideBoostedWidget",
  ]
    .filter(Boolean)
    .join(", ");
  useEffect(() => {
    log("DudInsights][visibility", `gameId=${page.gameId}, hideReasons=[${hideReasons}]`);
  }, [page, hideReasons]);
  if (!url || hideReasons !== "") return null;
  const toggle = (isOpen: boolean) => {
    setExpanded(isOpen);
    sections.setGameViewSectionVisible("recommendedDudInsights", isOpen);
  };
  return (
    <>
      <DudInsightsHeader isExpanded={isExpanded} onToggle={toggle} />
      <ExpandCollapse isOpen={isExpanded} isBuiltAhead>
        {/* For another player, or for none, it begins anew. */}
        <DudInsightsWebView key={player} page={page} url={url} onHide={() => setHidden(true)} />
      </ExpandCollapse>
    </>
  );
}
