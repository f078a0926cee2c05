/*
 * Takes the first image among the footer logos whose link leads to the regulator's host, and draws
 * it as a small tinted picture that opens this link.
 */
import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import { casinoValues } from "@/core/brand/casinoValues";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { resolveCmsImageUrl } from "@/core/content/cmsImages";
import { isAddressAt } from "@/core/links/isAddressAt";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { footerLogos } from "../footerLogos";

/**
 * The regulator's logo, with a link to the licence. Renders nothing if it isn't among the footer logos
 * that the site's editors have listed.
 */
export function RegulatorLogo() {
  // The tint replaces the picture's own colours, so the logo matches the secondary text of the
  // theme.
  const { textSecondary } = useAppTheme();
  const settings = useController(CmsSettingsService, ({ settings }) => settings);
  const logo = footerLogos(settings, false).find(
    ({ type, href = "" }) =>
      type === "image" && isAddressAt(href, [`*.${casinoValues.regulatorHost}`]),
  );
  // Covers both cases: no logo matches, or the one that does has no picture.
  if (!logo?.src) return null;
  return (
    <CustomTapArea
      role="link"
      label={translate("CASINO.CASINO_FRAME.LICENCE")}
      hitSlop={12}
      onTap={() => openOutsideLink(logo.href ?? "")}
    >
      <Image
        source={resolveCmsImageUrl(logo.src)}
        contentFit="contain"
        contentPosition="left"
        tintColor={textSecondary}
        style={styles.logo}
      />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({ logo: { width: 64, height: 16, marginEnd: 8 } });
