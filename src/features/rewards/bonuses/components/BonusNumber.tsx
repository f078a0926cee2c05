import { translate } from "@/core/localization/translate";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";

/** The bonus' id, which the customer support asks for. A tap copies it. */
export const BonusNumber = ({ id }: { readonly id: number }) => (
  <CopiedNumber
    isFaint
    value={id}
    text={`${translate("BONUSES.BONUS_PAGE.NUMBER")} ${id}`}
    copied={translate("BONUSES.BONUS_PAGE.BONUS_ID_IN_BUFFER")}
  />
);
