/*
 * Registers the controller of the newcomers' tour, which is built on the chat widget's controller,
 * and adds its texts.
 */
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import { OnboardingController } from "@/features/onboarding/OnboardingController";
import ar from "@/features/onboarding/texts/ar.json";
import de from "@/features/onboarding/texts/de.json";
import en from "@/features/onboarding/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The tour for newcomers. */
export const onboarding: Feature = {
  register(services) {
    // The chat feature registers ChatWidgetController. It has to have done so before the tour's
    // controller is created, but not before register runs here.
    services.registerLazy(
      OnboardingController,
      () => new OnboardingController(services.get(ChatWidgetController)),
    );
  },
  rows: [row({ type: OnboardingController, when: "lazy" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
