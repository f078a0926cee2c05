import { offerLogin } from "@/core/feedback/offerLogin";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PromotionsController } from "../PromotionsController";

interface Props {
  /** The promotion's code; not empty. */
  readonly code: string;
  /** For buttons in a list. */
  readonly isSmall?: boolean;
}

/** Joins a promotion, or leaves it. Guests log in on the way. */
export function OptInButton({ code, isSmall = false }: Props) {
  const promotions = useController(PromotionsController);
  const takesPart = useController(PromotionsController, (all) => all.takesPart(code));
  const isWaiting = useController(PromotionsController, (all) => all.isWaiting(code));
  if (takesPart) {
    return (
      <CustomButton
        style="grey"
        text={translate(isSmall ? "PROMOTIONS.LEAVE" : "PROMOTIONS.OPT_OUT_BTN")}
        isLoading={isWaiting}
        onTap={() => promotions.optOut(code)}
      />
    );
  }
  const join = () => promotions.optIn(code);
  return (
    <CustomButton
      style={isSmall ? "outlineGreen" : "primary"}
      text={translate("PROMOTIONS.OPT_IN_BTN")}
      isLoading={isWaiting}
      onTap={() => (currentUserId() ? join() : offerLogin(join))}
    />
  );
}
