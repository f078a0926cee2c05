import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { buildSettings } from "@/core/config/buildSettings";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { Preferences } from "@/core/platform/Preferences";
import type { PushMessage } from "@/core/platform/PushListener";
import type { ControllerSource } from "@/core/state/ControllerSource";
import { ThemeController } from "@/core/theme/ThemeController";
import { OnboardingController } from "@/features/onboarding/OnboardingController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { DeepLinkController } from "@/shell/links/DeepLinkController";
import { PushMessageService } from "@/shell/links/PushMessageService";
import type { ServiceLocator } from "./ServiceLocator";

/**
 * The parts of the running app that the browser's console, the end-to-end tests and the screenshots use.
 */
export interface DebugBridge {
  readonly openPage: typeof openPage;
  readonly openSheet: typeof openSheet;
  /** Opens a link as the phone would: `rivolo.openLink("dud://app/results/")`. */
  openLink(link: string): void;
  /** Delivers a push message to the open app. A tap on it opens the page that its `data` name. */
  receivePush(message: Partial<PushMessage>): void;
  shake(): void;
  /** Switches to the values of another brand: `rivolo.setBrand("rivolo_pt")`. */
  readonly setBrand: typeof setCurrentFlavor;
  readonly preferences: Preferences;
  readonly settings: UserSettingsController;
  readonly theme: ThemeController;
}

declare global {
  interface Window {
    rivolo?: DebugBridge;
  }
}

/** Puts the bridge on the page's window; never in production. */
export function exposeDebugBridge(services: ServiceLocator, controllers: ControllerSource) {
  if (buildSettings.environment === "prod" || typeof window === "undefined") return;
  window.rivolo = {
    openPage,
    openSheet,
    openLink: (link) => controllers.find(DeepLinkController).openLink(link),
    receivePush: (message) =>
      controllers.find(PushMessageService).show({ title: "", body: "", data: {}, ...message }),
    shake: () => controllers.find(OnboardingController).shake(),
    setBrand: setCurrentFlavor,
    preferences: services.get(Preferences),
    settings: controllers.find(UserSettingsController),
    theme: controllers.find(ThemeController),
  };
}
