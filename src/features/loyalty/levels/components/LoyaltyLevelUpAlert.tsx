/*
 * Announces a new level with its name and the picture of its group, both looked up by the level's
 * id. Until a name is found the text is a general one, and it can change while the alert is open,
 * as mounting it starts the load of the backend's levels.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { findLoyaltyGroup } from "@/core/content/fetchLoyaltyGroups";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppText } from "@/ui_kit/text/AppText";
import { LevelPicture } from "../../components/LevelPicture";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import { groupPicture } from "./groupPicture";
import { useLevelName } from "./useLevelName";

/** The content of the alert for a new level. */
export function LoyaltyLevelUpAlert({ levelId }: { readonly levelId: number }) {
  // Called without its object, so it mustn't rely on this. What it returns becomes the effect's
  // cleanup, which React runs when the alert goes.
  const { watch } = useController(LoyaltyBenefitsController).extendedInfo;
  // Undefined if no loaded group holds the level: the alert then has no picture.
  const group = useController(LoyaltyBenefitsController, (it) =>
    findLoyaltyGroup(it.groups.value, levelId),
  );
  const name = useLevelName(levelId);
  // Loads the backend's levels, which have the name if the new level is in no group.
  useEffect(() => watch(), [watch]);
  return (
    <View style={styles.news}>
      {group && <LevelPicture level={groupPicture(group)} size={72} />}
      <AppText style={styles.text}>
        {name === undefined
          ? translate("LOYALTY_V2.NEW_LVL")
          : translate("LOYALTY_V2.NEW_LVL_ALERT", { newLvl: name })}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  news: { alignItems: "center", gap: 12, paddingTop: 12 },
  text: { textAlign: "center" },
});
