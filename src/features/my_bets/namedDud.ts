import { translate } from "@/core/localization/translate";

/** Identifies one of several bets in an order. Players know it by the text on its card, "ID 88123". */
export const namedDud = (dudId: number) => ({
  id: dudId,
  subject: `${translate("SHARE_DUD.ID")} ${dudId}`,
});
