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
  /** Begins as one line, whatever the player chose for pages without a picture. */
  readonly isFolded?: boolean;
  /** The one line is followed by the button that starts the game's stream. */
  readonly offersStream?: boolean;
  /**
   * The height of a picture that is gone, with its one line. The scoreboard takes it, whatever the player
   * chose for all games, and the buttons stay where they were.
   */
  readonly room?: number;
  /** Takes the place of the next tap that would fold the scoreboard. */
  readonly onFold?: () => void;
}

/** Who plays and how it stands: the whole scoreboard, or one line that leaves room for prices. */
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
  /** What begins or ends later moves no price: a line for buttons comes or goes with a tap. */
  const [drawn, setDrawn] = useState({ hasStream, hasNumbers });
  const hasLine = drawn.hasStream || drawn.hasNumbers;
  // The scoreboard isn't drawn again for buttons that are the same.
  const actions = useMemo(
    () =>
      hasLine ? (
        <View style={styles.actions}>
          {hasNumbers && <StatisticsButton gameId={gameId} />}
          {/* It comes when its link is known, and moves nothing. */}
          {hasStream && <GameViewBroadcastBtn gameId={gameId} />}
        </View>
      ) : undefined,
    [hasStream, hasLine, hasNumbers, gameId],
  );
  /** For a stream that has no line. */
  const shortButton = useMemo(
    () => hasStream && <GameViewBroadcastBtn gameId={gameId} isShort />,
    [hasStream, gameId],
  );
  if (!fields) return null;
  const toggle = () => {
    if (isOpen && onFold) return onFold();
    if (!isOpen) setOpenings(openings + 1);
    setOpen(!isOpen);
    setDrawn({ hasStream, hasNumbers });
    if (!isFolded) page.sections.setGameViewSectionVisible("liveScore", !isOpen);
  };
  const hasButtonsBelow = drawn.hasStream && (room > 0 || (offersStream && !isOpen));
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

/** That of the score in one line, too. */
const lineHeight = 44;

const golf = 27;

/** Who wins a golf tournament can be bet on each way, like a race. */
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
