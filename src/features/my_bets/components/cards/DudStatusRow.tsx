/*
 * Renders one line for a bet: its status with an icon, then whatever the parent passes as
 * children, then a note that a counter offer is pending, and at the far end a group of marks and
 * buttons. The note needs a bet on hold that is either a super dud or on a site where both the
 * site's and the partner's settings allow counter offers. The marks don't exclude one another, so
 * a bet can show the draw mark and both chips at once.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { DudRecord } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { DudExplainButton } from "../explain/DudExplainButton";
import { GiftDudButton } from "../gifts/GiftDudButton";
import { SingleOddResultView } from "./SingleOddResultView";

interface Props {
  readonly bet: DudRecord;
  /** Shown after the status. */
  readonly children?: ReactNode;
}

/** The bet's status, how it was paid for, and other marks. */
export const DudStatusRow = ({ bet, children }: Props) => (
  <View style={styles.row}>
    <SingleOddResultView status={bet.status} />
    {children}
    {bet.isOnHold && (bet.isSuperDud || isCounterOfferEnabled()) && (
      <AppText size="small" color="textSecondary">
        {translate("COUNTER_OFFER.PENDING")}
      </AppText>
    )}
    <View style={styles.end}>
      {bet.sportDrawTooltip !== "" && <SportDrawMark text={translate(bet.sportDrawTooltip)} />}
      {bet.isFreeDudMoney && <DudMarkerChip text={translate("DUD_HISTORY.BONUS_MONEY_LABEL")} />}
      {bet.isFreeDud && <DudMarkerChip text={translate("COUPON.DUD_CARD.FREE_DUD")} />}
      <DudExplainButton bet={bet} />
      <GiftDudButton bet={bet} />
    </View>
  </View>
);

/** Whether players can ask for better prices, which the bookmaker then reviews. */
const isCounterOfferEnabled = () =>
  siteConfig().bettingOptions.counterOffer.enabled && partnerConfig().isCounterOfferAvailable;

/** The bet takes part in a prize draw. */
function SportDrawMark({ text: subtitle }: { readonly text: string }) {
  // The title is used twice: it labels the tap area, whose only content is an icon, and it heads
  // the alert that a tap opens. `text` is renamed to `subtitle` so that it fits the alert's
  // options as it is.
  const title = translate("DUD_HISTORY.SPORT_DRAW.TITLE");
  return (
    <CustomTapArea label={title} hitSlop={12} onTap={() => showAlert(title, { subtitle })}>
      <AppIcon name="ticket" size={20} color="iconSecondary" />
    </CustomTapArea>
  );
}

/** A chip that says how the bet was paid for. */
function DudMarkerChip({ text }: { readonly text: string }) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      <AppText size="caption" numberOfLines={1}>
        {text}
      </AppText>
    </View>
  );
}

/**
 * `marginStart: "auto"` takes up the free width before `end`, which keeps the marks at the
 * trailing edge in either reading direction. When the row is too narrow, `flexWrap` moves that
 * group to the next line as a whole.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, minHeight: 24 },
  end: { flexDirection: "row", alignItems: "center", gap: 8, marginStart: "auto" },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 5 },
});
