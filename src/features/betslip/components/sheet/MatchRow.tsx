/*
 * Draws the outcomes of one game that are priced together. `MatchRow` finds the card, groups its
 * selections with the matches of the builder and takes the group of its game. The header shows the
 * teams, the time and the combined price, and each `Leg` below shows one outcome with a button
 * that removes it from the slip. Removal goes through `BetslipController`, so the row keeps no
 * state of its own.
 */
import { StyleSheet, View } from "react-native";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { ValueSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { AppText } from "@/ui_kit/text/AppText";
import { lineLimit } from "@/ui_kit/text/lineLimit";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";
import { dudBuilderGroups } from "../../cards/dudBuilderGroups";
import {
  selectionMarket,
  selectionTeams,
  selectionTime,
  selectionTitle,
  spokenTitle,
} from "../selectionTexts";
import { OutcomeTitle } from "./OutcomeTitle";
import { useCard } from "./useCard";

/**
 * Only ids come in, and the row looks up the data itself. It has to cope with a card or a group
 * that no longer exists.
 */
interface Props {
  readonly cardId: string;
  readonly gameId: number;
}

/** Outcomes of one game with a combined price. */
export function MatchRow({ cardId, gameId }: Props) {
  const card = useCard(cardId);
  const { builder } = useController(BetslipController);
  // Keyed by game id, with the combined odds and the ids of the events they cover. The grouping
  // below needs it along with the card's selections, so the row subscribes to it.
  const matches = useNotifier(builder, ({ matches }) => matches);
  // A game the builder doesn't know counts as not failed, so a missing price then shows as a
  // skeleton without a note.
  const hasFailed = useNotifier(builder, (builder) => builder.find(gameId)?.hasFailed ?? false);
  const format = useOddsFormatter();
  const leftToRight = useLeftToRight();
  const group = card && dudBuilderGroups(card.selections, matches).get(gameId);
  // The legs belong to one game, so the first can supply the teams and the time for the header.
  // Without a card, a group or a leg the row draws nothing, and this exit has to stay below the
  // hooks.
  const first = group?.legs[0];
  if (!group || !first) return null;
  // `odds` can be missing while the legs are known. The header then shows a skeleton, and the note
  // at the end is added only if the builder has failed as well. Odds that are present hide the
  // note even after a failure.
  const { legs, odds } = group;
  return (
    <>
      <View style={styles.block}>
        <View style={styles.title}>
          <AppIcon name="betBuilder" size={20} />
          <View style={styles.text}>
            <AppText weight={600} numberOfLines={lineLimit(2)}>
              {selectionTeams(first)}
            </AppText>
            <AppText size="small" color="textSecondary">
              {selectionTime(first)}
            </AppText>
          </View>
          {odds ? (
            <AppText size="price" weight={700} style={styles.price}>
              {leftToRight(format.formatTotal(odds.toNumber()))}
            </AppText>
          ) : (
            <ValueSkeleton />
          )}
        </View>
        {legs.map((leg, index) => (
          <Leg key={leg.eventId} leg={leg} isLast={index === legs.length - 1} />
        ))}
        {!odds && hasFailed && (
          <AppText size="small" color="errorText" style={styles.note}>
            {translate("COUPON.BUILDER_PRICE_MISSING")}
          </AppText>
        )}
      </View>
      <HairlineDivider />
    </>
  );
}

interface LegProps {
  readonly leg: BetslipSelection;
  readonly isLast: boolean;
}

/**
 * One of the outcomes that share a combined price. A vertical line connects them, and ends at the last
 * one.
 */
function Leg({ leg, isLast }: LegProps) {
  const betslip = useController(BetslipController);
  // During placement the remove button is both disabled and faded, so the set of outcomes can't be
  // changed from here.
  const isPlacing = useNotifier(betslip.placement, ({ isPlacing }) => isPlacing);
  // Renamed so that it can be put straight into the styles of the line and the knot, which must
  // have the same colour to look like one piece.
  const { mutedBorder: backgroundColor } = useAppTheme();
  // Greys out the texts of this leg and adds the note. The combined price in the header doesn't
  // depend on it.
  const { broken } = leg;
  return (
    <View style={styles.leg}>
      <View style={styles.mark}>
        <View style={[styles.thread, isLast && styles.end, { backgroundColor }]} />
        <View style={[styles.knot, { backgroundColor }]} />
      </View>
      <View style={styles.legText}>
        <AppText
          size="small"
          color={broken ? "disabledText" : "textSecondary"}
          numberOfLines={lineLimit()}
        >
          {selectionMarket(leg)}
        </AppText>
        <OutcomeTitle title={selectionTitle(leg)} color={broken ? "disabledText" : "textPrimary"} />
        {broken && (
          <AppText size="small" color="errorText">
            {translate("COUPON.BROKEN_EVENT_TEXT")}
          </AppText>
        )}
      </View>
      <CustomTapArea
        label={translate("COUPON.DELETE_SELECTION", { name: spokenTitle(leg) })}
        hitSlop={12}
        isEnabled={!isPlacing}
        onTap={() => betslip.removeSelection(leg.eventId)}
        style={isPlacing && styles.faded}
      >
        <AppIcon name="close" size={20} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * `mark` stretches over the height of its leg and the block has no gap, so the threads of
 * neighbouring legs meet in one line. `end` must follow `thread` in the style list: its `bottom`
 * of 50% replaces the 0 and stops the line at the centred knot. The `note` margin of 28 is the
 * mark's 20 plus the gap of 8, which lines it up with the leg texts.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingVertical: 8 },
  title: { flexDirection: "row", gap: 8 },
  // Aligns the price with the teams, whose line height is smaller.
  price: { marginTop: -2 },
  text: { flex: 1 },
  note: { marginStart: 28 },
  leg: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44 },
  legText: { flex: 1, paddingVertical: 4 },
  mark: { width: 20, alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
  thread: { position: "absolute", top: 0, bottom: 0, width: 1 },
  end: { bottom: "50%" },
  faded: { opacity: 0.3 },
  knot: { width: 8, height: 8, borderRadius: 4 },
});
