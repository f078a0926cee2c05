/*
 * Fills `BalanceLimitForm` with the texts for a balance limit and passes the typed amount straight
 * to the controller.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { BalanceLimitController } from "../BalanceLimitController";
import { BalanceLimitForm } from "./BalanceLimitForm";

/**
 * Takes the last part of the key only: "HEADER" is looked up as
 * `USER.USER_PAGE.BALANCE_LIMIT.HEADER`.
 */
const textOf = (key: string) => translate(`USER.USER_PAGE.BALANCE_LIMIT.${key}`);

export function BalanceLimitTab() {
  const controller = useController(BalanceLimitController);
  return (
    <BalanceLimitForm
      header={textOf("HEADER")}
      policy={textOf("DESCRIPTION")}
      label={textOf("LABEL")}
      note={textOf("SECOND_DESCRIPTION")}
      button={textOf("CONFIRM_BTN")}
      onSave={(amount) => controller.setLimit(amount)}
    />
  );
}
