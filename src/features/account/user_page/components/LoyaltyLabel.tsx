/*
 * Shows the name of the player's loyalty level, with a picture if its group has one. The level's
 * id and the groups come from `LoyaltyBenefitsController`, and the id has to match a group for the
 * label to appear.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { findLoyaltyGroup } from "@/core/content/fetchLoyaltyGroups";
import { nameLoyaltyLevel } from "@/core/content/nameLoyaltyLevel";
import { useController } from "@/core/state/useController";
import { LoyaltyBenefitsController } from "@/features/loyalty/LoyaltyBenefitsController";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";

/** The player's level in the loyalty programme. */
export function LoyaltyLabel() {
  const id = useController(LoyaltyBenefitsController, ({ levelId }) => levelId);
  const groups = useController(LoyaltyBenefitsController, (it) => it.groups.value);
  const group = findLoyaltyGroup(groups, id);
  // The site must also run the new version of the programme; a matching group alone is not enough.
  if (!siteConfig().features.bonuses.loyaltyProgram.version.new || !group) return null;
  return (
    <View style={styles.label}>
      {group.src !== "" && <SmartImageWidget source={group.src} width={16} />}
      <AppText size="small" weight={600} style={styles.name} testID="LoyaltyLabel_Text">
        {nameLoyaltyLevel(groups, id)}
      </AppText>
    </View>
  );
}

/**
 * A long name shrinks to stay within the width, and the minimum height equals that of the
 * placeholder in `PlayerIdentity`.
 */
const styles = StyleSheet.create({
  label: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 20, maxWidth: "100%" },
  name: { flexShrink: 1 },
});
