import { useEffect, useRef } from "react";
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

/** In ms. The second half of a double tap mustn't undo what the first has ordered. */
const pauseAfterChange = 1000;

/** Joins a promotion, or leaves it. Guests log in on the way. */
export function OptInButton({ code, isSmall = false }: Props) {
  const promotions = useController(PromotionsController);
  const takesPart = useController(PromotionsController, (all) => all.takesPart(code));
  const isWaiting = useController(PromotionsController, (all) => all.isWaiting(code));
  const last = useRef({ takesPart, changedAt: Number.NEGATIVE_INFINITY });
  useEffect(() => {
    if (last.current.takesPart !== takesPart)
      last.current = { takesPart, changedAt: performance.now() };
  }, [takesPart]);
  const unlessJustChanged = (action: () => void) => () => {
    if (performance.now() - last.current.changedAt >= pauseAfterChange) action();
  };
  if (takesPart) {
    return (
      <CustomButton
        style="grey"
        text={translate(isSmall ? "PROMOTIONS.LEAVE" : "PROMOTIONS.OPT_OUT_BTN")}
        isLoading={isWaiting}
        onTap={unlessJustChanged(() => promotions.optOut(code))}
      />
    );
  }
  const join = () => promotions.optIn(code);
  return (
    <CustomButton
      style={isSmall ? "outlineGreen" : "primary"}
      text={translate("PROMOTIONS.OPT_IN_BTN")}
      isLoading={isWaiting}
      onTap={unlessJustChanged(() => (currentUserId() ? join() : offerLogin(join)))}
    />
  );
}
