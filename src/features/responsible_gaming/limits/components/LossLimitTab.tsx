/*
 * Fills LimitTab with the texts for loss limits on sport and sends confirmed texts to
 * LossLimitController.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LossLimitController } from "../LossLimitController";
import { LimitTab } from "./LimitTab";

/**
 * The prefix ends before TAB, since the text of the confirmation lies beside those of the tabs.
 */
const textOf = (key: string) => translate(`USER.USER_PAGE.DEPOSIT_LIMITS.${key}`);

export function LossLimitTab() {
  const controller = useController(LossLimitController);
  return (
    <LimitTab
      header={textOf("TAB.LOSS.HEADER")}
      policy={textOf("TAB.LOSS.POLICY")}
      kind="loss"
      product="sport"
      limits={controller.limits}
      note={textOf("TAB.LOSS.NOTE")}
      confirmDescription={textOf("CONFIRM.DESCRIPTION")}
      onSubmit={(texts) => controller.setLossLimits(texts)}
    />
  );
}
