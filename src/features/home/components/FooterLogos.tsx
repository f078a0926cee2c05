import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { resolveCmsImageUrl } from "@/core/content/cmsImages";
import type { CmsLicencesModel } from "@/core/content/cmsLicences";
import { handleAppLink } from "@/core/links/handleAppLink";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { footerLogos } from "@/features/content/footerLogos";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { LogoPicture } from "@/ui_kit/pictures/LogoPicture";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /** Shows payment methods instead of third parties, such as regulators. */
  readonly arePayments: boolean;
  readonly label: string;
  /** Draws a line above the logos. */
  readonly hasLine?: boolean;
}

/** The footer's logos, all in the secondary text colour. */
export function FooterLogos({ arePayments, label, hasLine = false }: Props) {
  const { divider: borderColor } = useAppTheme();
  const settings = useController(CmsSettingsService, ({ settings }) => settings);
  const logos = useMemo(() => footerLogos(settings, arePayments), [settings, arePayments]);
  if (logos.length === 0) return null;
  return (
    <View
      role="group"
      aria-label={label}
      style={[styles.logos, hasLine && [styles.line, { borderColor }]]}
    >
      {logos.map((logo, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one may stand there twice.
        <FooterLogo key={index} logo={logo} group={label} />
      ))}
    </View>
  );
}

interface LogoProps {
  readonly logo: CmsLicencesModel;
  /** The group's name, for screen readers if the logo has no link to name it by. */
  readonly group: string;
}

function FooterLogo({ logo: { type, src = "", href }, group }: LogoProps) {
  const { textSecondary } = useAppTheme();
  if (type === "unknown" || src === "") return null;
  const follow = () => {
    if (href?.startsWith("/")) return handleAppLink(href);
    // Not `handleAppLink`: a regulator's page about casinos isn't a page of the app.
    if (href) openOutsideLink(href);
  };
  // The editors don't describe their pictures, so screen readers get the site to which the link leads.
  const site = href && URL.canParse(href) ? new URL(href).host.replace(/^www\./, "") : "";
  return (
    <CustomTapArea
      role={href ? "link" : "none"}
      label={href && type === "image" ? site || group : undefined}
      onTap={href ? follow : undefined}
      hitSlop={6}
    >
      {type === "text" ? (
        <AppText weight={600} color="textSecondary">
          {src}
        </AppText>
      ) : (
        <View style={styles.picture}>
          <LogoPicture source={resolveCmsImageUrl(src)} color={textSecondary} />
        </View>
      )}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  logos: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    columnGap: 24,
    rowGap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  line: { marginTop: 16, paddingTop: 24, borderTopWidth: 1 },
  picture: { width: 88, height: 24 },
});
