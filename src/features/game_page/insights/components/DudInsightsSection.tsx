/*
 * Decides whether a game gets a hints section, shows the hints page in a web view and logs each
 * change of visibility. The reasons against showing it are gathered into one string, and an empty
 * string, together with a URL, means it is shown. If the page later reports that it has no hints,
 * a note takes its place instead of the section vanishing. The expanded state is held here for
 * rendering and written to `page.sections`, from which the next mount reads it.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isDudInsightsEnabled } from "@/core/config/isDudInsightsEnabled";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { formatFacts, logHints, nextHintsView } from "@/features/sport/event/insights/logHints";
import { DudInsightsController } from "@/features/sport/lists/DudInsightsController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { AppText } from "@/ui_kit/text/AppText";
import { hintsUrl } from "../hintsPage";
import { DudInsightsWebView, hintsHeight } from "./DudInsightsWebView";

/**
 * Betting hints for a game, if there are any. Collapsing them applies to all games. Whether the section
 * appears is decided on mount, and it keeps its height, so that prices don't move under the finger.
 */
export function DudInsightsSection({ page }: { readonly page: GameSubscriptionController }) {
  const { sections } = page;
  // `undefined` as long as the page has no game.
  const isLive = useNotifier(page, ({ game }) => game?.fields.isLive);
  const insights = useController(DudInsightsController);
  // The initialiser runs once, so a later change of `isLive` doesn't alter the answer. If the game
  // isn't there yet on mount, the section stays hidden until it is mounted again.
  const [isCovered] = useState(
    () => isLive !== undefined && insights.shouldShowDudInsights({ id: page.gameId, isLive }),
  );
  // Used as the web view's key below, so a different user id mounts a new web view.
  const player = useController(UserSessionController, () => currentUserId());
  const [url] = useState(hintsUrl);
  const [isExpanded, setExpanded] = useState(() =>
    sections.isGameViewSectionVisible("recommendedDudInsights"),
  );
  /** Set when the page reports that it has no hints after all. */
  const [isEmpty, setEmpty] = useState(false);
  // The failed conditions are joined in this order. With the feature off and the game not covered,
  // the result is "feature_disabled, match_id_missing". As a string it compares by value, so it
  // can serve as an effect dependency.
  const hideReasons = [
    !(url && isDudInsightsEnabled()) && "feature_disabled",
    !isCovered && "match_id_missing",
    isEmpty && "iframe_hideBoostedWidget",
  ]
    .filter(Boolean)
    .join(", ");
  // An empty `hideReasons` already implies a URL, but the explicit check lets TypeScript narrow
  // `url` to a string for the web view.
  const isShown = url !== undefined && hideReasons === "";
  const { gameId } = page;
  const [section] = useState(nextHintsView);
  // Starts as `false`, so a section shown from the start logs "false -> true" first. It is a ref
  // because changing it must not cause a render.
  const wasShown = useRef(false);
  const facts = formatFacts({ gameId, section, isLive, expanded: isExpanded });
  // An effect event sees the values of the latest render, so `isShown` needn't be a dependency of
  // the effect.
  const logVisibility = useEffectEvent(() => {
    // Has to be built before the next line overwrites the previous value.
    const shouldShowSection = `${wasShown.current} -> ${isShown}`;
    wasShown.current = isShown;
    const reasons = { shouldShowSection, hideReasons: `[${hideReasons}]` };
    logHints("visibility", `${facts}, ${formatFacts(reasons)}`);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change is a line.
  useEffect(() => logVisibility(), [facts, hideReasons]);
  // Returns only after all hooks have run, so a hidden section still logs why it is hidden.
  // `isEmpty` is the exception that keeps the section in place, with the note inside.
  if (!isShown && !isEmpty) return null;
  // Updates both copies: the state redraws this section, and `sections` keeps the choice beyond
  // this mount.
  const toggle = (isOpen: boolean) => {
    setExpanded(isOpen);
    sections.setGameViewSectionVisible("recommendedDudInsights", isOpen);
  };
  return (
    <>
      <DudInsightsHeader isExpanded={isExpanded} onToggle={toggle} />
      <ExpandCollapse isOpen={isExpanded} isBuiltAhead>
        {isShown ? (
          // Reloads when the player changes.
          <DudInsightsWebView
            key={player}
            page={page}
            url={url}
            isFolded={!isExpanded}
            onHide={() => setEmpty(true)}
          />
        ) : (
          <View style={styles.nothing}>
            <SectionNote text={translate("GAME_VIEW.NO_HINTS")} />
          </View>
        )}
      </ExpandCollapse>
    </>
  );
}

interface HeaderProps {
  readonly isExpanded: boolean;
  /**
   * Called with the new state, which is the opposite of `isExpanded`.
   */
  readonly onToggle: (isExpanded: boolean) => void;
}

/** The section's header, which looks like that of a market. A tap expands or collapses it. */
function DudInsightsHeader({ isExpanded, onToggle }: HeaderProps) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      aria-expanded={isExpanded}
      highlight="surfaceVariant"
      hitSlop={{ top: 4, bottom: 4 }}
      onTap={() => onToggle(!isExpanded)}
      style={[styles.header, { backgroundColor }]}
    >
      <AppIcon name="statistics" size={20} color="iconSecondary" />
      <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
        {translate("RECOMMENDED_DUD_INSIGHTS_TITLE")}
      </AppText>
      <RotatingChevron isOpen={isExpanded} />
    </CustomTapArea>
  );
}

/**
 * `nothing` takes its height from the web view's module, so the note fills the same space and the
 * markets below don't jump.
 */
const styles = StyleSheet.create({
  nothing: { height: hintsHeight, justifyContent: "center" },
  header: { height: 36, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  title: { flex: 1 },
});
