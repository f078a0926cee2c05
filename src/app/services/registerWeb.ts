import { InformationPageController } from "@/features/web/content/InformationPageController";
import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Partners' web pages inside the app, and the texts of the site's editors. */
export function registerWeb(services: ServiceLocator) {
  services.registerFactory(InformationPageController, () => new InformationPageController());
}

export const webRows: readonly RootRow[] = [];
