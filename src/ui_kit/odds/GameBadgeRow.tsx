/*
 * Turns a list of badges into small coloured labels and hands them to FittingRow. A badge's kind
 * selects the fill and, for some kinds, a fixed text; the others show their own title.
 */
import { StyleSheet, View } from "react-native";
import type { CmsBadge, CmsBadgeKind } from "@/core/content/CmsBadge";
import { translate } from "@/core/localization/translate";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { FittingRow } from "../rows/FittingRow";
import { AppText } from "../text/AppText";

/**
 * The satisfies clause makes the compiler demand an entry for each CmsBadgeKind, so the lookups by
 * kind need no fallback. An undefined text means that the badge's title is used.
 */
const looks = {
  badgeExclusive: { text: "CASINO.BADGE.EXCLUSIVE", fill: "badgeBlueFill" },
  badgeNew: { text: "CASINO.BADGE.NEW", fill: "badgeGreenFill" },
  badgePromo: { text: "CASINO.BADGE.PROMO", fill: "badgeYellowFill" },
  badgeJackpot: { text: "CASINO.BADGE.JACKPOT", fill: "badgeAccentFill" },
  badgeTop: { text: "CASINO.BADGE.TOP", fill: "badgeIndigoFill" },
  badgeVpn: { text: "CASINO.BADGE.VPN", fill: "badgeGreyFill" },
  badgeTournament: { text: "CASINO.BADGE.TOURNAMENT", fill: "badgeOrangeFill" },
  badgeFree: { text: undefined, fill: "badgeDarkGreenFill" },
  badgeDefault: { text: undefined, fill: "badgeGreenFill" },
} satisfies Record<CmsBadgeKind, { text: string | undefined; fill: ColorRole }>;

interface Props {
  readonly badges: readonly CmsBadge[];
  /** Where the badges are shown: above a tab they're smaller than on a picture. */
  readonly size: "slot" | "provider" | "tabBar";
  readonly isAtEnd?: boolean;
}

/**
 * For badgeNew this translates "CASINO.BADGE.NEW" and ignores the title; for badgeFree the title
 * itself goes through translate.
 */
export const badgeText = ({ kind, title }: CmsBadge): string =>
  translate(looks[kind].text ?? title);

/** The badges of a casino game, as many as fit side by side. */
export function GameBadgeRow({ badges, size, isAtEnd }: Props) {
  const colors = useAppTheme();
  return (
    <FittingRow height={badgeHeight} isAtEnd={isAtEnd}>
      {badges.map((badge) => {
        // Kind and title together form the React key, so two badges in a row must differ in at
        // least one of them.
        const { kind, title } = badge;
        const backgroundColor = colors[looks[kind].fill];
        return (
          <View key={kind + title} style={[styles.badge, { backgroundColor }]}>
            <AppText
              size="micro"
              weight={600}
              color="onBadge"
              numberOfLines={1}
              allowFontScaling={false}
              style={[styles.text, size === "tabBar" && styles.small]}
            >
              {badgeText(badge)}
            </AppText>
          </View>
        );
      })}
    </FittingRow>
  );
}

/**
 * Used for both the row and its badges, so the two can't drift apart. A text line of 12 leaves 2
 * above and below; font scaling is off so that this holds.
 */
const badgeHeight = 16;

const styles = StyleSheet.create({
  badge: {
    maxWidth: "100%",
    height: badgeHeight,
    justifyContent: "center",
    paddingHorizontal: 8,
    borderRadius: 3,
  },
  text: { lineHeight: 12 },
  small: { fontSize: 8 },
});
