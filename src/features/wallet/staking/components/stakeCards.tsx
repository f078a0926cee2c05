/*
 * Draws the cards for a day's reward and for a staking operation, both from the same frame and the
 * same client id row. Token amounts go through `formatTokens`, then `hide`, then `leftToRight`, so
 * that hiding applies to the finished text; dates and client ids don't pass through `hide`.
 * Tapping the client id copies it and then confirms with an alert.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { StakeHistoryEntry, StakeReward } from "../stakingRecords";

/** The reward for staked tokens on one day. */
export function StakeRewardCard({ date, clientId, fee }: StakeReward) {
  const leftToRight = useLeftToRight();
  // Applied after `formatTokens`, so a fee that arrived as text, such as "pending", is hidden in
  // the same way as a number.
  const hide = useHiddenText();
  return (
    <Card>
      <AttributeRow
        label={translate("STAKE_AND_EARN.HISTORY_CARD.DATE")}
        value={leftToRight(date)}
      />
      <ClientIdRow clientId={clientId} />
      <AttributeRow
        label={translate("STAKE_AND_EARN.REWARD_CARD.FEE")}
        value={leftToRight(hide(formatTokens(fee)))}
      />
    </Card>
  );
}

/** Tokens that were staked, or taken back. */
export function StakeHistoryCard(entry: StakeHistoryEntry) {
  const leftToRight = useLeftToRight();
  const hide = useHiddenText();
  // The status comes from the order id alone: "0" shows as running, and another id shows as done.
  return (
    <Card>
      <AttributeRow
        label={translate("STAKE_AND_EARN.HISTORY_CARD.AMOUNT")}
        value={leftToRight(hide(formatTokens(entry.amount)))}
        valueStyle={styles.amount}
      />
      <ClientIdRow clientId={entry.clientId} />
      <AttributeRow
        label={translate("STAKE_AND_EARN.HISTORY_CARD.DATE")}
        value={leftToRight(entry.date)}
      />
      <AttributeRow
        label={translate("STAKE_AND_EARN.HISTORY_CARD.STATUS")}
        trailing={<StakeHistoryStatusChip orderId={entry.orderId} />}
      />
      <AttributeRow label={translate("STAKE_AND_EARN.HISTORY_CARD.TYPE")} value={entry.type} />
    </Card>
  );
}

/** The backend may send text instead of a number. */
const formatTokens = (told: string) => formatExactly(told, 0) || told;

/**
 * Common frame of both cards. The border colour depends on the theme, so it is added at render
 * time instead of standing in `styles`.
 */
function Card({ children }: { readonly children: ReactNode }) {
  const { divider: borderColor } = useAppTheme();
  return <View style={[styles.card, { borderColor }]}>{children}</View>;
}

/**
 * The whole row is the tap target, and `hitSlop` stretches it by 10 above and below. The label
 * given to the tap area joins the name and the id, so that it tells which id is copied.
 */
function ClientIdRow({ clientId }: Pick<StakeReward, "clientId">) {
  const label = translate("STAKE_AND_EARN.HISTORY_CARD.CLIENT_ID");
  return (
    <CustomTapArea
      label={`${label} ${clientId}`}
      hitSlop={{ top: 10, bottom: 10 }}
      onTap={() => copyClientIdToClipboard(clientId)}
    >
      <AttributeRow
        label={label}
        trailing={
          <View style={styles.clientId}>
            <AppText size="small" weight={600}>
              {clientId}
            </AppText>
            <AppIcon name="copy" size={16} color="iconSecondary" />
          </View>
        }
      />
    </CustomTapArea>
  );
}

/**
 * The alert waits for the copy, so a copy that fails with an error isn't announced as done.
 */
async function copyClientIdToClipboard(clientId: string) {
  await copyText(clientId);
  showAlert(translate("STAKE_AND_EARN.COPY_FUNC"));
}

/** The order id is "0" until the operation is complete. */
const StakeHistoryStatusChip = ({ orderId }: { readonly orderId: string }) =>
  orderId === "0" ? (
    <StatusLabel kind="running" text={translate("LOYALTY_PROGRAM.HISTORY.CARD.STATE.IN_PROC")} />
  ) : (
    <StatusLabel kind="done" text={translate("LOYALTY_PROGRAM.HISTORY.CARD.STATE.DELIVER")} />
  );

/**
 * Defined last although the components above use it: they read it only while rendering, when the
 * module has already run.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
  amount: { fontSize: 16, lineHeight: 24 },
  clientId: { flexDirection: "row", alignItems: "center", gap: 6 },
});
