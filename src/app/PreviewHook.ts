import { buildSettings } from "@/core/config/buildSettings";
import { openPage } from "@/core/navigation/openPage";
import { Preferences } from "@/core/platform/Preferences";
import type { ServiceLocator } from "./ServiceLocator";

/** What a developer's console, the journeys and the pictures reach of the running app. */
export interface PreviewHook {
  readonly openPage: typeof openPage;
  readonly preferences: Preferences;
}

declare global {
  interface Window {
    rivolo?: PreviewHook;
  }
}

/** Puts the hook on the page's window; never in production. */
export function exposePreviewHook(services: ServiceLocator) {
  if (buildSettings.environment === "prod" || typeof window === "undefined") return;
  window.rivolo = { openPage, preferences: services.get(Preferences) };
}
