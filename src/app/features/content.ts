/*
 * Registers the controllers and services that deliver published content, together with the
 * audience that most of them are built on. The socket, preferences and languages are looked up as
 * soon as register runs, and the rest when a creating function runs. Banners, stories and pages
 * share one content cache, whereas the menu has a cache of its own over the same preferences.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { ContentAudience } from "@/core/content/ContentAudience";
import { ContentCache } from "@/core/content/ContentCache";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BannerService } from "@/features/content/BannerService";
import { BannerGames } from "@/features/content/banners/BannerGames";
import { CmsLogosController } from "@/features/content/CmsLogosController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { CmsPagesController } from "@/features/content/CmsPagesController";
import { CmsStoriesController } from "@/features/content/CmsStoriesController";
import { MenuCache } from "@/features/content/MenuCache";
import { SelectedGamesBannerController } from "@/features/content/SelectedGamesBannerController";
import ar from "@/features/content/texts/ar.json";
import de from "@/features/content/texts/de.json";
import en from "@/features/content/texts/en.json";
import { ViewedStoriesStore } from "@/features/content/ViewedStoriesStore";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** What the site's editors publish: menus, banners, stories. */
export const content: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    const languages = services.get(LanguageSystem);
    // Created once per run of register and captured by three creating functions, so banners,
    // stories and pages work on the same cache object.
    const last = new ContentCache(preferences);
    // ContentAudience is registered just below, so it can't be looked up yet at this point. The
    // function puts the lookup off until one of the controllers is created.
    const audience = () => services.get(ContentAudience);
    services.registerLazy(
      ContentAudience,
      () =>
        new ContentAudience(socket, services.get(UserSessionController), languages, preferences),
    );
    services.registerLazy(BannerService, () => new BannerService(audience(), last));
    // MenuCache is created together with the controller and isn't shared with the other content,
    // which uses the cache above.
    services.registerLazy(
      CmsMenuController,
      () => new CmsMenuController(audience(), new MenuCache(preferences)),
    );
    services.registerLazy(
      CmsStoriesController,
      () => new CmsStoriesController(audience(), last, new ViewedStoriesStore(preferences)),
    );
    services.registerLazy(CmsPagesController, () => new CmsPagesController(audience(), last));
    services.registerLazy(CmsLogosController, () => new CmsLogosController());
    // Looking up BannerService here means that creating this controller also requires the banner
    // service, and through it the audience.
    services.registerLazy(
      SelectedGamesBannerController,
      () => new SelectedGamesBannerController(socket, services.get(BannerService)),
    );
    // The one registration of this feature without a row. It needs just the socket that register
    // has already looked up.
    services.registerFactory(BannerGames, () => new BannerGames(socket));
  },
  rows: [
    row({ type: ContentAudience, when: "eager" }),
    row({ type: BannerService, when: "eager" }),
    row({ type: CmsMenuController, when: "lazy" }),
    row({ type: CmsStoriesController, when: "lazy" }),
    row({ type: CmsPagesController, when: "lazy" }),
    row({ type: CmsLogosController, when: "eager" }),
    row({ type: SelectedGamesBannerController, when: "lazy" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
