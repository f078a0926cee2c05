/*
 * Shows one pool as a row that can be tapped, with its winners in a collapsible part below. The
 * card holds no state of its own: the parent passes isOpen and changes it in onTap. The icon
 * follows from the pool's place in the list, not from its data.
 */
import { StyleSheet, View } from "react-native";
import { cleanText, translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";
import type { JackpotPool } from "../Jackpot";
import { JackpotPoolWins } from "./JackpotPoolWins";

interface Props {
  /**
   * The raw displayName goes into the test ids, while the visible text is cleaned first and falls
   * back to a general label if nothing is left.
   */
  readonly pool: JackpotPool;
  /** Index among the jackpot's pools; the largest is 0. */
  readonly position: number;
  /** The currency's code. */
  readonly currency: string;
  /**
   * JackpotPools keeps a single open id and derives this from it, so opening one pool closes the
   * one that was open.
   */
  readonly isOpen: boolean;
  readonly onTap: () => void;
}

/**
 * Ordered by position: the largest pool gets the crown.
 */
const icons: readonly IconName[] = ["crown", "jackpot", "medal", "coins"];

/** A pool with its current amount. A tap shows who has won it. */
export function JackpotPoolDetailsCard({ pool, position, currency, isOpen, onTap }: Props) {
  const { displayName, collectedAmount } = pool;
  // Undefined from the fifth pool on. The icon's frame is still drawn with its width of 20, so the
  // names stay aligned.
  const icon = icons[position];
  return (
    <View>
      <CustomTapArea
        aria-expanded={isOpen}
        onTap={onTap}
        testID={`JackpotPoolDetailsCard_ExpansionTile_${displayName}`}
        style={styles.row}
      >
        <View style={styles.icon}>
          {icon && (
            <AppIcon
              name={icon}
              size={20}
              color="iconSecondary"
              testID={`JackpotPoolDetailsCard_JackpotTypeIcon_${displayName}`}
            />
          )}
        </View>
        <AppText
          weight={500}
          numberOfLines={1}
          testID={`JackpotPoolDetailsCard_Text_${displayName}`}
          style={styles.name}
        >
          {cleanText(displayName) || translate("JACKPOTS.JACKPOT")}
        </AppText>
        {!collectedAmount.isZero() && (
          <AmountText
            value={collectedAmount}
            currency={currency}
            duration={400}
            size="title"
            weight={600}
            testID={`JackpotPoolDetailsCard_AnimatedFlipCounter_${displayName}`}
          />
        )}
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>
        <JackpotPoolWins pool={pool} currency={currency} />
      </ExpandCollapse>
      <HairlineDivider />
    </View>
  );
}

/**
 * The row's padding of 16, the icon's 20 and the gap of 8 make 44, which is the start padding in
 * JackpotPoolWins. Change them together, or the winners no longer line up with the pool's name.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
  },
  icon: { width: 20 },
  name: { flex: 1 },
});
