import { translate } from "@/core/localization/translate";

/** For orders about one of several bets: players know it by what its card says, "ID 88123". */
export const namedDud = (dudId: number) => ({
  id: dudId,
  subject: `${translate("SHARE_DUD.ID")} ${dudId}`,
});
