/*
 * Fills a TourCard with a short message and a single button. The card holds no state and doesn't
 * close itself: onOk has to do that.
 */
import { translate } from "@/core/localization/translate";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { TourCard } from "./TourCard";

interface Props {
  readonly onOk: () => void;
}

/** The phone was shaken where there's nothing to explain. */
export const OnboardingEmptyStateCard = ({ onOk }: Props) => (
  <TourCard
    title={translate("USER_ONBOARDING.EMPTY_STATE.TITLE")}
    text={translate("USER_ONBOARDING.EMPTY_STATE.SUBTITLE")}
    margin={32}
    radius={20}
  >
    <CustomButton style="transparent" text={translate("USER_ONBOARDING.BUTTON.OK")} onTap={onOk} />
  </TourCard>
);
