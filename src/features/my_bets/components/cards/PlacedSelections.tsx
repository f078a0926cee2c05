/*
 * Turns a bet's selections into rows. Selections that share a bet builder match are first gathered
 * into groups, while the others become groups of one. The first selection of a group then decides
 * what is drawn: an ordinary row with its own price and status, or a builder row with one combined
 * price and a list of legs. Both kinds share the same frame, with an icon on the left, and the
 * same last line for score and start time. If the parent handles taps on competitions, a link to
 * the competition precedes the group.
 */
import { Fragment, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { dudTypes } from "@/core/bets/dudTypes";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { DudBuilderLegList } from "./DudBuilderLegList";
import { DudOdds } from "./DudOdds";
import { placedGame, placedMarket, placedOutcome, placedScore } from "./placedTexts";
import { SelectionTexts } from "./SelectionTexts";
import { StatusWord } from "./StatusWord";
import { statusLook } from "./statusLooks";

interface Props {
  readonly bet: DudRecord;
  /** If set, each selection shows its competition as a link. */
  readonly onCompetition?: (selection: DudRecordSelection) => void;
}

/** All selections of a bet with their results. Those combined by the bet builder are grouped. */
export const PlacedSelections = ({ bet, onCompetition }: Props) =>
  groupByBuiltMatch(bet.selections).map((group) => {
    // `first` speaks for the whole group: it gives the key, the competition and the kind of row.
    // Its id serves as the React key, so the ids must differ within a bet.
    const [first] = group;
    return (
      <Fragment key={first.selectionId}>
        {onCompetition && <CompetitionLine selection={first} onTap={onCompetition} />}
        {first.dudBuilderMatchId === undefined ? (
          <PlacedSelection
            selection={first}
            order={bet.type === dudTypes.chain.code ? first.order : undefined}
          />
        ) : (
          <DudBuilderLegGroup selections={group} />
        )}
      </Fragment>
    );
  });

/**
 * The tuple type promises at least one selection, which lets callers take `first` without checking
 * for `undefined`.
 */
type Group = readonly [DudRecordSelection, ...DudRecordSelection[]];

/** Selections of one game may not be adjacent, if other games begin at the same time. */
function groupByBuiltMatch(selections: readonly DudRecordSelection[]): readonly Group[] {
  // Groups keep the order in which their first selection appears. With builder matches 5, none, 5
  // for selections A, B, C, the result is [A, C], [B]: C moves up to A, and B follows. An empty
  // bet gives no groups.
  const groups: [DudRecordSelection, ...DudRecordSelection[]][] = [];
  for (const selection of selections) {
    const { dudBuilderMatchId: match } = selection;
    // The check for `undefined` matters: without it, two ordinary selections would count as the
    // same match and be merged, and since an ordinary group draws only its first selection, the
    // other would vanish from the card.
    const group = groups.find(
      ([first]) => match !== undefined && match === first.dudBuilderMatchId,
    );
    // Pushing changes the array that is already in `groups`, so the group keeps its place in the
    // list.
    if (group) group.push(selection);
    else groups.push([selection]);
  }
  return groups;
}

/**
 * Horse and greyhound races. Their selections show the sport's icon, since the market's name alone says
 * too little.
 */
const markedSports: readonly (number | undefined)[] = [31, 184];

interface SelectionProps {
  readonly selection: DudRecordSelection;
  /** The selection's position in a chain bet. */
  readonly order?: number;
}

function PlacedSelection({ selection, order }: SelectionProps) {
  // A missing sport becomes 0, which isn't among `markedSports`, so no sport icon is shown. The
  // title below joins what is present: order 2 and outcome "Reds" give "2. Reds", while outside
  // chain bets the order is `undefined` and the title is just "Reds".
  const { status, sportId = 0, coefficient } = selection;
  const { icon, iconColor } = statusLook(status);
  return (
    <Row mark={<AppIcon name={icon} size={20} color={iconColor} />}>
      <SelectionTexts
        selection={selection}
        title={[order, placedOutcome(selection)].filter(Boolean).join(". ")}
        mark={markedSports.includes(sportId) && <SportIcon sportId={sportId} size={16} />}
        price={<DudOdds odds={coefficient} isSingle />}
      >
        <AppText size="small" color="textSecondary">
          {placedMarket(selection)}
        </AppText>
        <AppText size="small" color="textSecondary">
          {placedGame(selection)}
        </AppText>
      </SelectionTexts>
      <LastLine selection={selection}>
        <StatusWord status={status} />
      </LastLine>
    </Row>
  );
}

function DudBuilderLegGroup({ selections }: { readonly selections: Group }) {
  // The combined price is read once, from the first leg, and not multiplied from the legs' own
  // prices. `LastLine` gets no status word here, because `first.status` is the status of one leg
  // only and not of the group.
  const [first] = selections;
  return (
    <Row
      mark={
        <AppIcon name="betBuilder" size={20} color="iconSecondary" testID="DudEvent_BB_marker" />
      }
    >
      <SelectionTexts
        selection={first}
        title={translate(dudTypes.dudBuilder.title)}
        price={<DudOdds odds={first.dudBuilderPrice} />}
      >
        <AppText size="small" color="textSecondary">
          {placedGame(first) || first.matchInfo}
        </AppText>
      </SelectionTexts>
      <DudBuilderLegList selections={selections} />
      <LastLine selection={first} />
    </Row>
  );
}

interface CompetitionProps {
  readonly selection: DudRecordSelection;
  readonly onTap: (selection: DudRecordSelection) => void;
}

function CompetitionLine({ selection, onTap }: CompetitionProps) {
  // The hook has to stay above the early return, since React needs the same hooks to run on every
  // render. The return also covers an empty name, which would leave a link without text.
  const { surface: backgroundColor } = useAppTheme();
  const { sportId = 0, competitionName } = selection;
  if (!competitionName) return null;
  return (
    <CustomTapArea
      role="link"
      onTap={() => onTap(selection)}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[styles.competition, { backgroundColor }]}
    >
      <SportIcon sportId={sportId} size={20} />
      <AppText size="small" weight={600} numberOfLines={1} style={styles.competitionName}>
        {competitionName}
      </AppText>
      <AppIcon name="chevronForward" size={12} color="iconSecondary" />
    </CustomTapArea>
  );
}

interface RowProps {
  readonly mark: ReactNode;
  readonly children: ReactNode;
}

function Row({ mark, children }: RowProps) {
  const { divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.row, { borderColor }]}>
      <View style={styles.mark}>{mark}</View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

interface LastLineProps {
  readonly selection: DudRecordSelection;
  readonly children?: ReactNode;
}

/** The current score or result, and the start time. */
function LastLine({ selection, children }: LastLineProps) {
  const leftToRight = useLeftToRight();
  // A result that settled the bet takes precedence over the live score. Before the game starts
  // there is neither, and the empty text is still rendered: its `flex: 1` fills the line and keeps
  // the start time at the end.
  const { live, result } = placedScore(selection);
  return (
    <View style={styles.line}>
      {children}
      <AppText size="small" weight={600} style={styles.score}>
        {leftToRight(result ?? live ?? "")}
      </AppText>
      <AppText size="small" color="textSecondary">
        {leftToRight(formatEpochSeconds(selection.gameStartDate, "teamTimes"))}
      </AppText>
    </View>
  );
}

/**
 * `competitionName` may shrink, so a long name is cut to its one line instead of pushing the
 * chevron out of the row.
 */
const styles = StyleSheet.create({
  competition: {
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
  },
  competitionName: { flexShrink: 1 },
  row: {
    flexDirection: "row",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
  },
  mark: { paddingTop: 2 },
  content: { flex: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 4 },
  score: { flex: 1 },
});
