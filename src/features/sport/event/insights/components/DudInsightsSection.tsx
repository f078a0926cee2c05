/*
 * Decides whether a game's hints appear, and draws them in a section that folds. Each failed check
 * adds a reason for hiding, and the section is shown when there is an address and no reason.
 * Whether it is open is read from the page's sections at first and written back on each toggle.
 * Changes are logged even while nothing is drawn, so the early return has to stay below the
 * effect.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { isDudInsightsEnabled } from "@/core/config/isDudInsightsEnabled";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { DudInsightsController } from "../../../lists/DudInsightsController";
import type { GameSubscriptionController } from "../../GameSubscriptionController";
import { hintsUrl } from "../hintsPage";
import { nextHintsView, noteHints, writeFacts } from "../noteHints";
import { DudInsightsHeader } from "./DudInsightsHeader";
import { DudInsightsWebView } from "./DudInsightsWebView";

/** Hints for bets on a game, where there are some. The player's choice to fold them holds for all games. */
export function DudInsightsSection({ page }: { readonly page: GameSubscriptionController }) {
  const { sections } = page;
  // Undefined until the page has its game. Until then the game counts as not covered, and the
  // section stays hidden.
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
  // Checks that pass leave `false`, which is filtered out. A game that isn't covered and whose
  // widget was hidden gives "match_id_missing, iframe_hideBoostedWidget".
  const hideReasons = [
    !(url && isDudInsightsEnabled()) && "feature_disabled",
    !isCovered && "match_id_missing",
    isHidden && "iframe_hideBoostedWidget",
  ]
    .filter(Boolean)
    .join(", ");
  const isShown = url !== undefined && hideReasons === "";
  const { gameId } = page;
  const [section] = useState(nextHintsView);
  // What the last logged line said. It is a ref, as a change of it needs no new render.
  const wasShown = useRef(false);
  const facts = writeFacts({ gameId, section, isLive, expanded: isExpanded });
  // Reads the latest values without being a dependency of the effect. A section shown from the
  // start logs "false -> true"; folding it later logs "true -> true" with the new facts.
  const noteSight = useEffectEvent(() => {
    const shouldShowSection = `${wasShown.current} -> ${isShown}`;
    wasShown.current = isShown;
    const reasons = { shouldShowSection, hideReasons: `[${hideReasons}]` };
    noteHints("visibility", `${facts}, ${writeFacts(reasons)}`);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change is a line.
  useEffect(() => noteSight(), [facts, hideReasons]);
  if (!isShown) return null;
  const toggle = (isOpen: boolean) => {
    setExpanded(isOpen);
    sections.setGameViewSectionVisible("recommendedDudInsights", isOpen);
  };
  return (
    <>
      <DudInsightsHeader isExpanded={isExpanded} onToggle={toggle} />
      <ExpandCollapse isOpen={isExpanded} isBuiltAhead>
        {/* For another player, or for none, it begins anew. */}
        <DudInsightsWebView
          key={player}
          page={page}
          url={url}
          isFolded={!isExpanded}
          onHide={() => setHidden(true)}
        />
      </ExpandCollapse>
    </>
  );
}
