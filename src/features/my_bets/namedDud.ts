import { translate } from "@/core/localization/translate";

/** Identifies a bet in a cash-out or another order. `subject` names it as its card does, "ID 88123". */
export const namedDud = (dudId: number) => ({
  id: dudId,
  subject: `${translate("SHARE_DUD.ID")} ${dudId}`,
});
