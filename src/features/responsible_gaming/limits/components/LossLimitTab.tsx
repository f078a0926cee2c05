import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LossLimitController } from "../LossLimitController";
import { LimitTab } from "./LimitTab";

const say = (key: string) => translate(`USER.USER_PAGE.DEPOSIT_LIMITS.${key}`);

export function LossLimitTab() {
  const controller = useController(LossLimitController);
  return (
    <LimitTab
      header={say("TAB.LOSS.HEADER")}
      policy={say("TAB.LOSS.POLICY")}
      kind="loss"
      product="sport"
      limits={controller.limits}
      note={say("TAB.LOSS.NOTE")}
      confirmDescription={say("CONFIRM.DESCRIPTION")}
      onSubmit={(texts) => controller.setLossLimits(texts)}
    />
  );
}
