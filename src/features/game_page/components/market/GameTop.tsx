import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { findWinnerMarket } from "@/core/sport/marketHelpers";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { EachWayLine } from "@/features/racing/components/EachWayLine";
import { hasStatistics, StatisticsButton } from "@/features/sport/components/StatisticsButton";
import { GameScoreboard } from "@/features/sport/components/scoreboard/GameScoreboard";
import { useIsScoreHidden } from "@/features/sport/components/useIsScoreHidden";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { GameViewBroadcastBtn } from "@/features/sport/event/video/components/GameViewBroadcastBtn";
import { PartnerStreamsController } from "@/features/sport/event/video/PartnerStreamsController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { ScoreLine } from "./ScoreLine";

interface Props {
  readonly page: GameSubscriptionController;
  /** Starts collapsed, whatever the player has chosen for games without a tracker. */
  readonly isFolded?: boolean;
  /** When collapsed, shows the button for the game's stream below. */
  readonly offersStream?: boolean;
  /**
   * The height of a tracker that is no longer shown, together with the collapsed scoreboard below it.
   * The scoreboard then starts expanded and fills this height, so that the prices don't move.
   */
  readonly room?: number;
  /** Called instead of collapsing the scoreboard. */
  readonly onFold?: () => void;
}

/** The scoreboard. It can be collapsed to one line, to leave space for prices. */
export function GameTop(props: Props) {
  const { page, isFolded = false, offersStream = false, room = 0, onFold } = props;
  const { gameId } = page;
  const fields = useNotifier(page, ({ game }) => game?.fields);
  const isScoreHidden = useIsScoreHidden(fields);
  const [isOpen, setOpen] = useState(
    () => !isFolded && (room > 0 || page.sections.isGameViewSectionVisible("liveScore")),
  );
  const [openings, setOpenings] = useState(0);
  const hasStream = useController(PartnerStreamsController, (all) => all.hasVideoStream(gameId));
  const hasNumbers = fields !== undefined && hasStatistics(fields);
  /**
   * The available buttons at the last tap on the arrow. A stream that begins or ends since must not add
   * or remove a line, which would move the prices.
   */
  const [snapshot, setSnapshot] = useState({ hasStream, hasNumbers });
  const hasLine = snapshot.hasStream || snapshot.hasNumbers;
  // Memoised, so that unchanged buttons don't re-render the scoreboard.
  const actions = useMemo(
    () =>
      hasLine ? (
        <View style={styles.actions}>
          {hasNumbers && <StatisticsButton gameId={gameId} />}
          {/* The stream button appears when its link has loaded. The line's height stays the same. */}
          {hasStream && <GameViewBroadcastBtn gameId={gameId} />}
        </View>
      ) : undefined,
    [hasStream, hasLine, hasNumbers, gameId],
  );
  /**
   * The icon-only button for a stream that began after the last tap on the arrow, if there is no line
   * for buttons.
   */
  const shortButton = useMemo(
    () => hasStream && <GameViewBroadcastBtn gameId={gameId} isShort />,
    [hasStream, gameId],
  );
  if (!fields) return null;
  const toggle = () => {
    if (isOpen && onFold) return onFold();
    if (!isOpen) setOpenings(openings + 1);
    setOpen(!isOpen);
    setSnapshot({ hasStream, hasNumbers });
    if (!isFolded) page.sections.setGameViewSectionVisible("liveScore", !isOpen);
  };
  const hasButtonsBelow = snapshot.hasStream && (room > 0 || (offersStream && !isOpen));
  const boardRoom = room && room - (hasButtonsBelow ? lineHeight : 0);
  const arrowPlace = isOpen && room > 0 && { top: boardRoom - lineHeight };
  const isBesideArrow = isOpen
    ? room > 0 && !hasLine
    : !hasButtonsBelow && (offersStream || !isFolded);
  return (
    <View>
      {!isOpen && (
        <ScoreLine
          game={fields}
          isScoreHidden={isScoreHidden}
          hasSecondButton={hasStream && isBesideArrow}
        />
      )}
      <ExpandCollapse isOpen={isOpen}>
        <GameScoreboard
          key={openings}
          game={fields}
          isScoreHidden={isScoreHidden}
          action={hasButtonsBelow ? undefined : actions}
          lateAction={isOpen && !hasLine && !isBesideArrow && shortButton}
          room={boardRoom}
        />
      </ExpandCollapse>
      {hasButtonsBelow && <View style={styles.below}>{actions}</View>}
      {isBesideArrow && <View style={[styles.besideArrow, arrowPlace]}>{shortButton}</View>}
      <CustomTapArea
        label={translate("GAME_VIEW.SCOREBOARD")}
        aria-expanded={isOpen}
        onTap={toggle}
        style={[styles.toggle, arrowPlace]}
      >
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <GolfEachWayLine page={page} />
    </View>
  );
}

/** The height of the line with the buttons, and of the collapsed scoreboard. */
const lineHeight = 44;

const golf = 27;

/** Bets on the winner of a golf tournament can be each-way, as in races. */
function GolfEachWayLine({ page }: Pick<Props, "page">) {
  const winner = useNotifier(page, ({ game }) =>
    game?.fields.sport.id === golf ? findWinnerMarket(game.markets) : undefined,
  );
  return winner && <EachWayLine market={winner} isFull />;
}

const styles = StyleSheet.create({
  actions: { flexDirection: "row", alignItems: "center", gap: 24 },
  below: { height: lineHeight, justifyContent: "center", paddingHorizontal: 16 },
  besideArrow: { position: "absolute", top: 0, end: 44 },
  toggle: {
    position: "absolute",
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
  },
});
