/*
 * Fills a TourCard with the question that comes before the tour and with two buttons, which only
 * pass taps on to the parent's callbacks. The 300 ms delay goes to the card's fade-in, which waits
 * that long after mounting.
 */
import { translate } from "@/core/localization/translate";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { TourCard } from "./TourCard";

interface Props {
  readonly onOk: () => void;
  readonly onCancel: () => void;
}

/** Whether the player wants to be shown around. */
export const OnboardingStartAlert = ({ onOk, onCancel }: Props) => (
  <TourCard
    title={translate("USER_ONBOARDING.START_ALERT.TITLE")}
    text={translate("USER_ONBOARDING.START_ALERT.SUBTITLE")}
    margin={24}
    radius={20}
    delay={300}
  >
    <CustomButton
      style="secondary"
      text={translate("USER_ONBOARDING.START_ALERT.OK_BUTTON")}
      onTap={onOk}
    />
    <CustomButton
      style="transparent"
      text={translate("USER_ONBOARDING.START_ALERT.CANCEL_BUTTON")}
      onTap={onCancel}
    />
  </TourCard>
);
