/*
 * Shows a row with a heart, a title and a live amount, and opens the partner's page about the fund
 * on a tap. The amount comes from the jackpot controller's state, and `WatchedJackpots` wraps the
 * row even while it is collapsed. Three states matter: not loaded yet (open, no amount), loaded
 * with money (open) and loaded with nothing (collapsed).
 */
import { StyleSheet } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { openUrl } from "@/core/links/openUrl";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { WatchedJackpots } from "@/features/casino/jackpots/components/WatchedJackpots";
import { JackpotController } from "@/features/casino/jackpots/JackpotController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { LiveCounter } from "@/ui_kit/text/LiveCounter";

interface Props {
  readonly place: string;
}

/** How much the players of this site have given to a good cause. Hidden if that's nothing. */
export function WeCareCard({ place }: Props) {
  const jackpots = useController(JackpotController, ({ weCareJackpots }) => weCareJackpots);
  // Takes the first jackpot in the collection's own order; the others are ignored. Before loading,
  // the empty array leaves `jackpot` undefined.
  const [jackpot] = jackpots?.values() ?? [];
  // Both comparisons are strict so that "not loaded" doesn't count as nothing: `undefined === 0`
  // and `undefined === true` are false, and the row stays open.
  const isNothing = jackpots?.size === 0 || jackpot?.amount.isZero() === true;
  const open = () => {
    const page = partnerUrl(`/${languageCodeFor("short")}/we-care`, "promo");
    // Without a page, the tap is neither logged nor followed.
    if (!page) return;
    const url = page.href;
    logAnalyticsEvent("we_care_fund_click", { user_id: currentUserId(), place, url });
    openUrl(url);
  };
  // Reserves its room before the amount has loaded, so that nothing below it moves.
  return (
    <WatchedJackpots>
      <ExpandCollapse isOpen={!isNothing}>
        <CustomTapArea onTap={open} style={styles.row}>
          <AppIcon name="heart" size={20} color="jackpotCareIcon" />
          <AppText weight={500} numberOfLines={1} style={styles.title}>
            {translate("JACKPOTS.WE_CARE")}
          </AppText>
          {jackpot && <LiveCounter value={jackpot.amount} currency={jackpot.currency} />}
        </CustomTapArea>
      </ExpandCollapse>
    </WatchedJackpots>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 16,
    paddingEnd: 8,
  },
  title: { flex: 1 },
});
