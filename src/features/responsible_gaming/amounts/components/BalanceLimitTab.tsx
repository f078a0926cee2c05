/*
 * Fills `BalanceLimitForm` with the balance limit's texts and passes the entered amount straight
 * to `setLimit`, with no question in between.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { BalanceLimitController } from "../BalanceLimitController";
import { BalanceLimitForm } from "./BalanceLimitForm";

const say = (key: string) => translate(`USER.USER_PAGE.BALANCE_LIMIT.${key}`);

export function BalanceLimitTab() {
  const controller = useController(BalanceLimitController);
  return (
    <BalanceLimitForm
      header={say("HEADER")}
      policy={say("DESCRIPTION")}
      label={say("LABEL")}
      note={say("SECOND_DESCRIPTION")}
      button={say("CONFIRM_BTN")}
      onSave={(amount) => controller.setLimit(amount)}
    />
  );
}
