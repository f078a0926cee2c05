/*
 * Lays the stages of the tour over the app's pages. OnboardingController decides on the stage; the
 * host follows it, covers the pages and hands Presence one layer per stage, which stays mounted
 * while it fades out. Layer then draws either the tour itself or a dimmed page with a card, whose
 * buttons go back to the controller. Rotating the screen or pressing the back button closes
 * whatever is open.
 */
import { type ReactNode, useEffect } from "react";
import { type Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { Presence } from "@/ui_kit/motion/Presence";
import { OnboardingController, type TourStage } from "../OnboardingController";
import { closingDim } from "../tourGeometry";
import { Tour } from "./Tour";
import { TourCard } from "./TourCard";
import { TourDim } from "./TourDim";

/**
 * Fixed arrays, so a render with an unchanged stage hands Presence the very same items. Each item
 * carries its stage, because the controller has already dropped its own when the layer is still
 * fading out.
 */
const layers: Readonly<Record<TourStage, readonly [{ readonly stage: TourStage }]>> = {
  question: [{ stage: "question" }],
  tour: [{ stage: "tour" }],
  nothing: [{ stage: "nothing" }],
};
const none = [] as const;

/** All pages and, over them, what opens when the phone is shaken. */
export function OnboardingShakeHost({ children }: { readonly children: ReactNode }) {
  const onboarding = useController(OnboardingController);
  const stage = useController(OnboardingController, (controller) => controller.stage);
  // Read only to notice a rotation. The effect below does its work in the cleanup, so closeAll()
  // runs when either number changes and on unmounting, but not on the first render.
  const { width, height } = useWindowDimensions();

  // After the screen was rotated, all parts are in other places.
  // biome-ignore lint/correctness/useExhaustiveDependencies: that's what it waits for.
  useEffect(() => () => onboarding.closeAll(), [onboarding, width, height]);
  // The back button is watched only while a stage is open; otherwise it keeps its usual effect on
  // the pages. The function that watchBackButton returns ends the watch when the stage changes.
  useEffect(
    () => (stage ? watchBackButton(() => onboarding.closeAll()) : undefined),
    [onboarding, stage],
  );

  // The pages stay mounted under the layer, so they keep their state during the tour.
  return (
    <>
      <CoverableView isCovered={stage !== undefined} style={styles.pages}>
        {children}
      </CoverableView>
      <Presence items={stage ? layers[stage] : none}>
        {(layer, presence, isLeaving) => (
          <View
            accessibilityViewIsModal
            style={[StyleSheet.absoluteFill, isLeaving && styles.leaving]}
            testID="OnboardingLayer"
          >
            <Layer stage={layer.stage} presence={presence} isLeaving={isLeaving} />
          </View>
        )}
      </Presence>
    </>
  );
}

interface LayerProps {
  readonly stage: TourStage;
  readonly presence: Animated.Value;
  /**
   * True from the moment the stage has ended until the layer has faded out.
   */
  readonly isLeaving: boolean;
}

/**
 * Draws the stage it's given, not the controller's current one. That matters after a "yes":
 * beginTour() first closes the question and shows the tour only after a pause, so the question
 * fades out while the controller has no stage.
 */
function Layer({ stage, presence, isLeaving }: LayerProps) {
  const onboarding = useController(OnboardingController);
  const screen = useWindowDimensions();
  // The tour draws its own dimmed page, so it doesn't share the one below.
  if (stage === "tour") return <Tour presence={presence} isLeaving={isLeaving} />;
  const close = () => onboarding.closeAll();
  // When the layer leaves, the card goes at once and only the dimming fades, so its buttons can't
  // be pressed a second time.
  return (
    <>
      <TourDim presence={presence} draw={(value) => closingDim(screen, value)} />
      {!isLeaving &&
        (stage === "question" ? (
          <OnboardingStartAlert onOk={() => onboarding.beginTour()} onCancel={close} />
        ) : (
          <OnboardingEmptyStateCard onOk={close} />
        ))}
    </>
  );
}

interface StartProps {
  readonly onOk: () => void;
  readonly onCancel: () => void;
}

/** Asks whether the player wants to be shown around. */
const OnboardingStartAlert = ({ onOk, onCancel }: StartProps) => (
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

/** Shown if the phone was shaken on a page with nothing to explain. */
const OnboardingEmptyStateCard = ({ onOk }: Pick<StartProps, "onOk">) => (
  <TourCard
    title={translate("USER_ONBOARDING.EMPTY_STATE.TITLE")}
    text={translate("USER_ONBOARDING.EMPTY_STATE.SUBTITLE")}
    margin={32}
    radius={20}
  >
    <CustomButton style="transparent" text={translate("USER_ONBOARDING.BUTTON.OK")} onTap={onOk} />
  </TourCard>
);

/**
 * A leaving layer still lies over the whole screen, so it must let touches through to the pages.
 */
const styles = StyleSheet.create({
  pages: { flex: 1 },
  leaving: { pointerEvents: "none" },
});
