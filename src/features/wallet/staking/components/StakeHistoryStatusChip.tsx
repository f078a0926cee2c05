import { translate } from "@/core/localization/translate";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";

/** Only an operation that has gone through has a number of its own. */
export const StakeHistoryStatusChip = ({ orderId }: { readonly orderId: string }) =>
  orderId === "0" ? (
    <StatusLabel kind="running" text={translate("LOYALTY_PROGRAM.HISTORY.CARD.STATE.IN_PROC")} />
  ) : (
    <StatusLabel kind="done" text={translate("LOYALTY_PROGRAM.HISTORY.CARD.STATE.DELIVER")} />
  );
