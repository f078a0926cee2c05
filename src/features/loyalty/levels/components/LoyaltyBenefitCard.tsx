/*
 * Draws one loyalty benefit as a card: title, description, whether the player has it, and the
 * range of levels with a dot in the group's colour. The answer of isAvailable for the controller's
 * levelId decides between the two looks: it changes the title's colour and the status label, while
 * the rest stays the same.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { AppText } from "@/ui_kit/text/AppText";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import { isAvailable } from "../filteredLoyaltyCards";
import type { LoyaltyBenefit } from "../LoyaltyBenefit";
import { parseHexColor } from "../parseHexColor";

/** One benefit, fainter if the player's level doesn't have it. */
export function LoyaltyBenefitCard({ benefit }: { readonly benefit: LoyaltyBenefit }) {
  // minOrder and maxOrder only fill the text with the range. Whether the player has the benefit is
  // decided with the level's id, which is a different number from its order.
  const { info, minOrder, maxOrder, levelColor } = benefit;
  const { divider: borderColor } = useAppTheme();
  const isOwn = useController(LoyaltyBenefitsController, (it) => isAvailable(benefit, it.levelId));
  // An empty title is still a string, so ?? would keep it; || replaces it with the fallback, which
  // the info mark then uses too. An empty info has no fallback and drops the mark.
  const title = benefit.title || translate("BENEFIT_MODEL.TITLE.NO_CONTENT");
  return (
    <View style={[styles.card, { borderColor }]}>
      <View style={styles.line}>
        <AppText
          size="title"
          weight={600}
          color={isOwn ? "textPrimary" : "textSecondary"}
          style={styles.text}
        >
          {title}
        </AppText>
        {info !== "" && <InfoMark about={title} title={title} text={info} />}
      </View>
      <AppText size="small" color="textSecondary">
        {benefit.description || translate("BENEFIT_MODEL.DESCRIPTION.NO_CONTENT")}
      </AppText>
      <View style={[styles.line, styles.last]}>
        <View style={styles.text}>
          <StatusLabel
            kind={isOwn ? "done" : "locked"}
            text={translate(`LOYALTY_V2.${isOwn ? "AVAILABLE" : "NOT_AVAILABLE"}`)}
          />
        </View>
        <View style={[styles.color, { backgroundColor: parseHexColor(levelColor) }]} />
        <AppText size="small" color="textSecondary">
          {translate("LOYALTY_V2.VIP", { minLvl: String(minOrder), maxLvl: String(maxOrder) })}
        </AppText>
      </View>
    </View>
  );
}

/**
 * text takes the free width of its line, which pushes the info mark, the dot and the range to the
 * end.
 */
const styles = StyleSheet.create({
  card: { gap: 4, paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  last: { marginTop: 4 },
  text: { flex: 1 },
  color: { width: 8, height: 8, borderRadius: 4 },
});
