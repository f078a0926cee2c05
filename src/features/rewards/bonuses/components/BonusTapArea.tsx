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
 * Makes the whole card of a bonus open its details. Lies behind the buttons, not around them: screen
 * readers can't reach a button within a button.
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
