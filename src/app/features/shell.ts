/*
 * Wires up the frame around the pages: menu links, incognito and lite mode, deep links, push
 * messages and the work after startup. Push messages are handed to the deep link controller, so a
 * tapped message and an opened link take the same path. The services that listen for something
 * from outside have eager rows, and those that wait for a screen are lazy.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { watchAppLinks } from "@/core/platform/appLinks";
import { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { Preferences } from "@/core/platform/Preferences";
import { watchPushMessages } from "@/core/platform/pushMessages";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { LiteModeController } from "@/page_frame/LiteModeController";
import { SocialLinksController } from "@/shell/drawer/SocialLinksController";
import { DeepLinkController } from "@/shell/links/DeepLinkController";
import { PushMessageService } from "@/shell/links/PushMessageService";
import { NlRegistrationLinkService } from "@/shell/NlRegistrationLinkService";
import { shellRoutes } from "@/shell/routes";
import { PostInitialization } from "@/shell/startup/PostInitialization";
import ar from "@/shell/texts/ar.json";
import de from "@/shell/texts/de.json";
import en from "@/shell/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The app's menu, links and push messages, and its incognito and lite modes. */
export const shell: Feature = {
  register(services) {
    // Shared by the lite mode and the work after startup, and looked up at once, so preferences
    // must be registered first.
    const preferences = services.get(Preferences);
    services.registerLazy(LiteModeController, () => new LiteModeController(preferences));
    services.registerLazy(SocialLinksController, () => new SocialLinksController());
    services.registerLazy(IncognitoController, () => new IncognitoController());
    // Its eager row builds it without a screen asking, and with it the socket and the session
    // controller.
    services.registerLazy(
      NlRegistrationLinkService,
      () =>
        new NlRegistrationLinkService(
          services.get(CorvexSocket),
          services.get(UserSessionController),
        ),
    );
    // The function that watches for links is passed in and not called here, so listening is up to
    // the controller.
    services.registerLazy(DeepLinkController, () => new DeepLinkController(watchAppLinks));
    // Depends on the deep link controller, which the container builds on demand. The order of the
    // two rows is therefore not critical: if this service came first, its builder would bring the
    // other one along.
    services.registerLazy(
      PushMessageService,
      () =>
        new PushMessageService(
          watchPushMessages,
          services.get(DeepLinkController),
          services.get(UserSessionController),
        ),
    );
    // The store detection is passed as a function too, so it does not run while the services are
    // being registered. The startup log is looked up when the object is built.
    services.registerLazy(
      PostInitialization,
      () => new PostInitialization(preferences, services.get(StartupLog), detectInstallerStore),
    );
  },
  rows: [
    row({ type: IncognitoController, when: "eager" }),
    row({ type: LiteModeController, when: "lazy" }),
    row({ type: SocialLinksController, when: "lazy" }),
    row({ type: PostInitialization, when: "lazy" }),
    row({ type: NlRegistrationLinkService, when: "eager" }),
    row({ type: DeepLinkController, when: "eager" }),
    row({ type: PushMessageService, when: "eager" }),
  ],
  routes: shellRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
