/*
 * Shows a row of provider logos between an optional heading and an optional footer, all taken from
 * the site's configuration. The header and footer are text keys that get translated here, while
 * the image sources are turned into full addresses by resolveCmsImageUrl.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { resolveCmsImageUrl } from "@/core/content/cmsImages";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { PaymentLogo } from "./PaymentLogo";

/** The logos of the providers that pay out withdrawals, on sites that show them. */
export function WithdrawalProviders() {
  const { enabled, header, items, footer } = siteConfig().features.withdrawalProviders;
  // An enabled block without items would leave a heading over an empty row, so it's dropped as a
  // whole.
  if (!enabled || items.length === 0) return null;
  return (
    <View style={styles.block}>
      {header !== "" && (
        <AppText size="small" weight={600} role="heading" style={styles.text}>
          {translate(header)}
        </AppText>
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.logos}
      >
        {items.map(({ name, src }) => (
          <PaymentLogo key={`${name} ${src}`} image={resolveCmsImageUrl(src)} label={name} />
        ))}
      </ScrollView>
      {footer !== "" && (
        <AppText size="small" color="textSecondary" style={styles.text}>
          {translate(footer)}
        </AppText>
      )}
    </View>
  );
}

/**
 * Growing to the full width lets a few logos stand in the centre; if there are more than fit, the
 * content gets wider than the view and scrolls.
 */
const styles = StyleSheet.create({
  block: { gap: 8, paddingVertical: 8 },
  text: { paddingHorizontal: 16, textAlign: "center" },
  logos: { flexGrow: 1, justifyContent: "center", gap: 8, paddingHorizontal: 8 },
});
