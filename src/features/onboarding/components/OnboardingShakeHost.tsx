import { type ReactNode, useEffect } from "react";
import { type Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { Presence } from "@/ui_kit/motion/Presence";
import { OnboardingController, type TourStage } from "../OnboardingController";
import { closingDim } from "../tourGeometry";
import { OnboardingEmptyStateCard } from "./OnboardingEmptyStateCard";
import { OnboardingStartAlert } from "./OnboardingStartAlert";
import { Tour } from "./Tour";
import { TourDim } from "./TourDim";

const layers: Readonly<Record<TourStage, readonly [{ readonly stage: TourStage }]>> = {
  question: [{ stage: "question" }],
  tour: [{ stage: "tour" }],
  nothing: [{ stage: "nothing" }],
};
const none = [] as const;

/** All pages and, over them, what a shaken phone shows. */
export function OnboardingShakeHost({ children }: { readonly children: ReactNode }) {
  const onboarding = useController(OnboardingController);
  const stage = useController(OnboardingController, (controller) => controller.stage);
  const { width, height } = useWindowDimensions();

  // Once the screen has been turned, everything lies elsewhere.
  // biome-ignore lint/correctness/useExhaustiveDependencies: that's what it waits for.
  useEffect(() => () => onboarding.closeAll(), [onboarding, width, height]);
  useEffect(
    () => (stage ? watchBackButton(() => onboarding.closeAll()) : undefined),
    [onboarding, stage],
  );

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
  readonly isLeaving: boolean;
}

function Layer({ stage, presence, isLeaving }: LayerProps) {
  const onboarding = useController(OnboardingController);
  const screen = useWindowDimensions();
  if (stage === "tour") return <Tour presence={presence} isLeaving={isLeaving} />;
  const close = () => onboarding.closeAll();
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

const styles = StyleSheet.create({
  pages: { flex: 1 },
  leaving: { pointerEvents: "none" },
});
