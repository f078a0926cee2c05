/*
 * Registers the services around the pages and states in the rows which of them the root wants
 * eagerly. Preferences are fetched at once and shared by two builders, while the other lookups
 * wait until a builder runs. Links and push messages form a chain, because the push service is
 * built with the deep link controller.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { watchAppLinks } from "@/core/platform/appLinks";
import { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { Preferences } from "@/core/platform/Preferences";
import { watchPushMessages } from "@/core/platform/pushMessages";
import { LiteModeController } from "@/shell/drawer/LiteModeController";
import { SocialLinksController } from "@/shell/drawer/SocialLinksController";
import { IncognitoController } from "@/shell/IncognitoController";
import { DeepLinkController } from "@/shell/links/DeepLinkController";
import { PushMessageService } from "@/shell/links/PushMessageService";
import { NlRegistrationLinkService } from "@/shell/NlRegistrationLinkService";
import { PostInitialization } from "@/shell/startup/PostInitialization";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** What the frame around the pages remembers. */
export function registerShell(services: ServiceLocator) {
  const preferences = services.get(Preferences);
  services.registerLazy(LiteModeController, () => new LiteModeController(preferences));
  services.registerLazy(SocialLinksController, () => new SocialLinksController());
  services.registerLazy(IncognitoController, () => new IncognitoController());
  services.registerLazy(
    NlRegistrationLinkService,
    () => new NlRegistrationLinkService(services.get(CorvexSocket)),
  );
  // `watchAppLinks` is handed over uncalled, so registering doesn't start to watch for links. The
  // push service below gets its watcher in the same way.
  services.registerLazy(DeepLinkController, () => new DeepLinkController(watchAppLinks));
  // Asks the locator for the link controller while building, so it doesn't matter which of the two
  // is requested first.
  services.registerLazy(
    PushMessageService,
    () => new PushMessageService(watchPushMessages, services.get(DeepLinkController)),
  );
  services.registerLazy(
    PostInitialization,
    () => new PostInitialization(preferences, services.get(StartupLog), detectInstallerStore),
  );
}

/**
 * All seven are registered as lazy; `when` decides separately. Four are "eager" here, among them
 * the two that receive a watcher.
 */
export const shellRows: readonly RootRow[] = [
  row({ type: IncognitoController, when: "eager" }),
  row({ type: LiteModeController, when: "lazy" }),
  row({ type: SocialLinksController, when: "lazy" }),
  row({ type: PostInitialization, when: "lazy" }),
  row({ type: NlRegistrationLinkService, when: "eager" }),
  row({ type: DeepLinkController, when: "eager" }),
  row({ type: PushMessageService, when: "eager" }),
];
