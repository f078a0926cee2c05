/*
 * Lays out one `LimitTab` for each product, with its own limits from the shared controller, and
 * shows one at a time. A tap on the segmented control changes `current`, which hides one form and
 * shows the other without touching what either holds. Each form sends its texts along with its own
 * product.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { AppText } from "@/ui_kit/text/AppText";
import { DudLimitsController } from "../DudLimitsController";
import { type LimitProduct, limitProducts, limitsSettings } from "../limitRules";
import { LimitTab } from "./LimitTab";

const textOf = (key: string) => translate(`USER.USER_PAGE.DEPOSIT_LIMITS.${key}`);

/**
 * "sport" gives the key that ends in `BALANCE.SPORT`.
 */
const nameOf = (product: LimitProduct) => textOf(`BALANCE.${product.toUpperCase()}`);

/**
 * The tab for limits on bets. Sport and casino have a form each. Both stay mounted, to keep what was
 * typed.
 */
export function DudLimitTab() {
  const controller = useController(DudLimitsController);
  const [current, setCurrent] = useState<LimitProduct>("sport");
  // On sites with a single balance only the sport form exists, and a plain heading takes the place
  // of the control.
  const products = limitsSettings().dud.onlySportBalance ? (["sport"] as const) : limitProducts;
  // Each form has its own copy of the control, with its own product selected. That is right
  // because a copy is visible only while its product is the current one.
  return products.map((product) => (
    <View key={product} style={product === current ? styles.shown : styles.hidden}>
      <LimitTab
        header={textOf("TAB.DUD.HEADER")}
        policy={textOf("TAB.DUD.POLICY")}
        kind="dud"
        product={product}
        limits={controller.limits[product]}
        note={textOf("TAB.DUD.NOTE")}
        confirmDescription={translate("USER.USER_PAGE.DUD_LIMITS.POP_UP.DESCRIPTION")}
        onSubmit={(texts) => controller.setDudLimits(product, texts)}
      >
        <View style={styles.products}>
          {products.length > 1 ? (
            <SegmentedControl
              segments={products.map((value) => ({ value, label: nameOf(value) }))}
              selected={product}
              onChanged={setCurrent}
            />
          ) : (
            <AppText weight={600} role="heading" style={styles.name}>
              {nameOf(product)}
            </AppText>
          )}
        </View>
      </LimitTab>
    </View>
  ));
}

/**
 * `display: "none"` takes a form off the layout but leaves it mounted, so its state lives on.
 */
const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: "none" },
  products: { marginBottom: 16 },
  name: { paddingHorizontal: 8 },
});
