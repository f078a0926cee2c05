import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { LoyaltyBenefitsController } from "@/features/loyalty/LoyaltyBenefitsController";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";

/** How far the player has come in the loyalty programme. */
export function LoyaltyLabel() {
  const levelId = useController(UserSessionController, ({ profile }) => profile.loyalty.levelId);
  if (!siteConfig().features.bonuses.loyaltyProgram.version.new || levelId === 0) return null;
  return <Level id={levelId} />;
}

function Level({ id }: { readonly id: number }) {
  const groups = useController(LoyaltyBenefitsController, (it) => it.groups.value);
  const group = groups.find(({ items }) => items.some((level) => level.id === id));
  const level = group?.items.find((level) => level.id === id);
  if (!group || !level) return null;
  const name = group.alias.toUpperCase().replaceAll(" ", "");
  return (
    <View style={styles.label}>
      {group.src !== "" && <SmartImageWidget source={group.src} width={16} />}
      <AppText size="small" weight={600} numberOfLines={1} testID="LoyaltyLabel_Text">
        {`${translate(`LOYALTY_GROUP_TITLE.${name}`)} ${level.alias}`}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 20 },
});
