/*
 * Lays the tour over the page: a dim layer with holes, a tappable frame around each hole, the
 * button that ends the tour, and the card for the part being explained. What is lit, explained and
 * rated is read from OnboardingController, and taps go back to it, so this code keeps no state of
 * its own. While the tour is leaving, only the dim layer remains, and it follows `presence`.
 */
import { type Animated, StyleSheet, useWindowDimensions } from "react-native";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { OnboardingController } from "../OnboardingController";
import type { LitTarget } from "../onboardingTargets";
import { growingDim, widen } from "../tourGeometry";
import { OnboardingCloseButton } from "./OnboardingCloseButton";
import { OnboardingTooltipCard, targetTexts } from "./OnboardingTooltipCard";
import { TourDim } from "./TourDim";

interface Props {
  readonly presence: Animated.Value;
  readonly isLeaving: boolean;
}

/** The lit parts of the page. A tap on one explains it. */
export function Tour({ presence, isLeaving }: Props) {
  const onboarding = useController(OnboardingController);
  const found = useController(OnboardingController, ({ targets }) => targets);
  const explained = useController(OnboardingController, (controller) => controller.explained);
  const thumbs = useController(OnboardingController, (controller) => controller.thumbs);
  const screen = useWindowDimensions();
  // Holes and frames both use these widened places, so their edges coincide. On a 390-point
  // screen, a part at 100 that is 200 wide becomes one at 95 that is 210 wide.
  const targets = found.map(({ id, place }) => ({ id, place: widen(place, screen) }));
  const holes = targets.map(({ place }) => place);
  // This is undefined if the explained part isn't among the lit ones, and then no card is shown.
  // It's an element of `targets` itself, so the frames can be compared with it by identity.
  const open = targets.find(({ id }) => id === explained);
  return (
    <>
      <TourDim presence={presence} draw={(value) => growingDim(screen, value, holes)} />
      {!isLeaving && (
        <>
          {targets.map((target) => (
            <LitFrame
              key={target.id}
              target={target}
              isOpen={target === open}
              onTap={() => onboarding.tapTarget(target.id)}
            />
          ))}
          <OnboardingCloseButton onTap={() => onboarding.endTour()} />
          {open && (
            <OnboardingTooltipCard
              target={open}
              thumbs={thumbs}
              onOk={() => onboarding.hideTooltip()}
              onThumb={(thumb) => onboarding.rate(thumb)}
            />
          )}
        </>
      )}
    </>
  );
}

interface FrameProps {
  readonly target: LitTarget;
  readonly isOpen: boolean;
  readonly onTap: () => void;
}

function LitFrame({ target: { id, place }, isOpen, onTap }: FrameProps) {
  const { onImage, accentText } = useAppTheme();
  const { width: screenWidth } = useWindowDimensions();
  const { left, ...rest } = place;
  // Places are measured from the left, but `start` counts from the right in right-to-left layouts.
  // On a 390-point screen, a left of 95 and a width of 210 then give 85.
  const start = useIsRightToLeft() ? screenWidth - left - place.width : left;
  const line = isOpen
    ? { borderWidth: 2, borderColor: accentText }
    : { borderWidth: 1, borderColor: onImage };
  return (
    <CustomTapArea
      label={translate(`${targetTexts[id]}.TITLE`)}
      aria-expanded={isOpen}
      onTap={onTap}
      style={[styles.frame, { start, ...rest }, line]}
    />
  );
}

/**
 * The radius is the one that growingDim gives the holes.
 */
const styles = StyleSheet.create({ frame: { position: "absolute", borderRadius: 5 } });
