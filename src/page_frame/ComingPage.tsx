import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { useFloatingShadow } from "@/ui_kit/frames/useFloatingShadow";
import { Spinner } from "@/ui_kit/states/Spinner";

/** In ms. Most pages are loaded by then. */
const spinnerDelay = 800;

/**
 * Stands in for a page whose code is still loading. The page behind stays visible, but can't be tapped.
 */
export function ComingPage() {
  const { toastFill: backgroundColor } = useAppTheme();
  const shadow = useFloatingShadow();
  const [isSlow, setSlow] = useState(false);
  useEffect(() => after(spinnerDelay, () => setSlow(true)), []);
  return (
    <View testID="ComingPage" style={styles.place}>
      {isSlow && (
        <View
          accessible
          role="progressbar"
          aria-label={translate("SHELL.PAGE_COMES")}
          style={[styles.body, shadow, { backgroundColor }]}
        >
          <Spinner />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: "center", justifyContent: "center" },
  body: { padding: 16, borderRadius: 14 },
});
