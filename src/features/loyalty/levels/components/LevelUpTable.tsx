/*
 * Lays out the levels of one group as a table of name, points and bonus, with the player's own
 * level highlighted. The rows come from findLevelRows, which joins the group's bounds with the
 * backend's levels and the bonuses in the player's currency. Level turns each of them into three
 * strings, and Row draws the header and the body alike from such a triple. If no rows come out,
 * for instance because the backend doesn't know one of the bounds, a note takes the table's place.
 */
import { StyleSheet, View } from "react-native";
import { loyaltyValues } from "@/core/brand/loyaltyValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { currencySymbol } from "@/core/formats/currencySymbol";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { textEnd } from "@/ui_kit/fields/textEnd";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { AppText } from "@/ui_kit/text/AppText";
import { formatPoints } from "../../formatPoints";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import type { ExtendedLoyaltyInfo } from "../ExtendedLoyaltyInfo";
import { findLevelRows, type LevelRow } from "../LevelRow";
import { formatGroupRange } from "./formatGroupRange";
import { useLevelName } from "./useLevelName";

interface Props {
  readonly group: LoyaltyLevelGroup;
  readonly info: ExtendedLoyaltyInfo;
}

const textOf = (name: string) => translate(`LOYALTY_V2.${name}`);

/** The points that each level of a group requires, and the bonus for reaching it. */
export function LevelUpTable({ group, info }: Props) {
  // The group on show needn't be the player's; if it isn't, no row is marked as their own.
  const levelId = useController(LoyaltyBenefitsController, (it) => it.levelId);
  const levels = findLevelRows(group, info, currentCurrency());
  if (levels.length === 0) return <SectionNote text={textOf("NO_LEVELS")} />;
  return (
    <View role="table">
      <Row
        kind="header"
        cells={[formatGroupRange(group), textOf("XP"), textOf("INFO_PAGE.BONUS")]}
      />
      {levels.map((level) => (
        <Level key={level.id} level={level} isOwn={level.id === levelId} />
      ))}
    </View>
  );
}

/**
 * A component of its own because useLevelName is a hook: called in the map of LevelUpTable, the
 * number of hooks would change with the number of levels. A name that isn't found becomes an empty
 * cell, so the other columns keep their places.
 */
function Level({ level, isOwn }: { readonly level: LevelRow; readonly isOwn: boolean }) {
  const name = useLevelName(level.id) ?? "";
  const cells = [name, formatPoints(level.minPoint), formatBonus(level)];
  return <Row kind={isOwn ? "own" : "other"} cells={cells} />;
}

/**
 * The bonus is read as free spins if the level's order is in freeSpinLevels, and as money
 * otherwise. If that list holds 3, a bonus of 20 at order 3 becomes 20 with the text for free
 * spins, and at order 4 an amount of money. A level without an order counts as 0.
 */
function formatBonus({ bonus, order = 0 }: LevelRow): string {
  // findLevelRows has already replaced a bonus of zero with undefined. This check alone wouldn't
  // catch it, as a Decimal is an object and truthy even at zero.
  if (!bonus) return "";
  return loyaltyValues.freeSpinLevels.includes(order)
    ? `${formatPoints(bonus)} ${textOf("FREE_SPINS")}`
    : formatMoney(bonus);
}

interface RowProps {
  readonly kind: "header" | "own" | "other";
  /** The level, its points, its bonus. */
  readonly cells: readonly string[];
}

function Row({ kind, cells }: RowProps) {
  const { surface, accentTintFill, divider: borderColor } = useAppTheme();
  const isHeader = kind === "header";
  const look = {
    header: { backgroundColor: surface },
    own: { backgroundColor: accentTintFill, borderBottomWidth: 1, borderColor },
    other: { borderBottomWidth: 1, borderColor },
  }[kind];
  const color = { header: "textSecondary", own: "accentText", other: "textPrimary" } as const;
  // With hideLoyaltyAmount the third cell is cut off in the header and the body alike, so the
  // columns still match.
  const { hideLoyaltyAmount } = siteConfig().features.bonuses.loyaltyProgram;
  return (
    <View role="row" style={[styles.row, isHeader && styles.header, look]}>
      {cells.slice(0, hideLoyaltyAmount ? 2 : 3).map((text, column) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place.
          key={column}
          role={isHeader ? "columnheader" : "cell"}
          style={column === 0 ? styles.name : styles.number}
        >
          <AppText
            size={isHeader ? "small" : "body"}
            weight={600}
            color={color[kind]}
            style={column > 0 && textEnd}
            testID={
              isHeader || column < 2 ? undefined : `LvlUpInfoPage_BonusAmount_${currencySymbol()}`
            }
          >
            {text}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * The rows are laid out separately, so fixed shares keep their columns in line: 3 parts for the
 * name and 2 for each number.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    // Space above and below names of several lines.
    paddingVertical: 6,
  },
  header: { minHeight: 32 },
  name: { flex: 3 },
  number: { flex: 2, alignItems: "flex-end" },
});
