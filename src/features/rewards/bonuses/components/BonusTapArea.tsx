import { StyleSheet } from "react-native";
import { cleanText } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { ColorRole } from "@/core/theme/colorRoles";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import type { Bonus } from "../Bonus";
import type { BonusPlace } from "../bonusEvents";

interface Props {
  readonly bonus: Bonus;
  readonly seen: BonusPlace;
  readonly highlight: ColorRole;
}

/**
 * The ground of a bonus' card, which leads to all of it. It lies below the buttons, not around them: not
 * everyone can reach a button within a button.
 */
export function BonusTapArea({ bonus: { id, partnerBonusId, name }, seen, highlight }: Props) {
  return (
    <CustomTapArea
      label={cleanText(name)}
      highlight={highlight}
      allowsRapidTaps={false}
      onTap={() => openPage("BonusDetailsPage", { id, partnerBonusId, ...seen })}
      style={StyleSheet.absoluteFill}
    />
  );
}
