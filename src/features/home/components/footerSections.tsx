/*
 * Builds the separate blocks of the page's foot, each from the site's or the build's settings and
 * the translations. They share no state, and some take themselves away: the age note if the brand
 * doesn't show it, the player information if its address is empty, the licence if its text is.
 * That licence text is a translation key and not the words themselves.
 */
import { StyleSheet, View } from "react-native";
import { homeValues } from "@/core/brand/homeValues";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { LegalBanner } from "@/ui_kit/rows/LegalBanner";
import { AppText } from "@/ui_kit/text/AppText";
import { FooterLogos } from "./FooterLogos";

// The legal notices and logos at the end of the home page.

/** The age from which players may play. */
export function FooterFirstSection() {
  // The theme is read before the return below, since a hook mustn't be skipped on some renders.
  const { textSecondary: borderColor } = useAppTheme();
  if (!homeValues.showsAgeNote) return null;
  // With an age of 18 the ring reads "18+" and the sentence beside it is given "18". That's why
  // the ring can be hidden from screen readers.
  const age = String(siteConfig().partner.minAgeUser);
  return (
    <View style={styles.age}>
      <View aria-hidden style={[styles.ring, { borderColor }]}>
        <AppText size="caption" weight={600} color="textSecondary" maxFontSizeMultiplier={1}>
          {`${age}+`}
        </AppText>
      </View>
      <AppText size="small" weight={600} color="textSecondary" style={styles.ageText}>
        {translate("TOP.FOOTER_FIRST_TEXT", { age })}
      </AppText>
    </View>
  );
}

/**
 * The flag and the label tell this row from the one for payments; only this one asks for a line.
 */
export const PartnersListSection = () => (
  <FooterLogos arePayments={false} label={translate("TOP.PARTNERS")} hasLine />
);

/**
 * Without hasLine, which is therefore undefined and counts as off.
 */
export const PaymentsListSection = () => (
  <FooterLogos arePayments label={translate("TOP.PAYMENTS")} />
);

/** Links to the service that informs players, in countries whose law wants it on every page. */
export const InfoBannerFooterSection = () =>
  buildSettings.playerInformationUrl !== "" && (
    <LegalBanner
      text={translate("TOP.PLAYER_INFORMATION")}
      url={buildSettings.playerInformationUrl}
    />
  );

/** The site's legal notice. It's never truncated. */
export const FooterSection = () => (
  <AppText size="micro" weight={500} color="textSecondary" style={styles.duty}>
    {translate("TOP.FOOTER_TEXT")}
  </AppText>
);

/** The licence itself, at the very end. */
export const LicenceStrip = () =>
  homeValues.licenceText !== "" && (
    <View style={styles.licence}>
      <AppIcon name="shield" size={24} color="iconSecondary" />
      <AppText size="micro" weight={500} color="textSecondary" style={styles.licenceText}>
        {translate(homeValues.licenceText)}
      </AppText>
    </View>
  );

/**
 * Half of the ring's 35 is 17.5, so a radius of 18 makes it a full circle. ageText may shrink, so
 * that a long sentence wraps beside the ring instead of running out of the row.
 */
const styles = StyleSheet.create({
  age: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  ring: {
    width: 35,
    height: 35,
    borderWidth: 1,
    borderRadius: 18,
    alignItems: "center",
    justifyContent: "center",
  },
  ageText: { flexShrink: 1 },
  duty: { paddingTop: 8, paddingHorizontal: 16 },
  licence: { alignItems: "center", gap: 8, padding: 16, paddingBottom: 8 },
  licenceText: { textAlign: "center" },
});
