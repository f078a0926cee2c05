/*
 * Renders a "done" label for a promotion's code once PromotionsController has it on the list of
 * joined promotions.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { PromotionsController } from "../PromotionsController";

/** Says that the player takes part in a promotion; nothing for others. */
export function OptInStatus({ code }: { readonly code: string }) {
  // False until the list has loaded, and also for an empty code, because readCodes leaves empty
  // texts out of the set.
  const takesPart = useController(PromotionsController, (all) => all.takesPart(code));
  return (
    takesPart && (
      <View style={styles.status}>
        <StatusLabel kind="done" text={translate("PROMOTIONS.TAKES_PART")} />
      </View>
    )
  );
}

const styles = StyleSheet.create({ status: { paddingHorizontal: 8 } });
