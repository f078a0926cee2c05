import type { Texts } from "@/core/localization/translate";
import type { Routes } from "@/core/navigation/PageProps";
import type { RootRow } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** Languages other than English are functions: they're only loaded when chosen. */
export interface FeatureTexts {
  readonly en: Texts;
  readonly de: () => Texts;
  readonly ar: () => Texts;
}

/** All that a feature adds to the app. */
export interface Feature {
  /** Registers how its services and controllers are created. Must not connect or start anything. */
  readonly register?: (services: ServiceLocator) => void;
  /** The feature's controllers that live as long as the app. Eager ones start in this order. */
  readonly rows?: readonly RootRow[];
  readonly routes?: Routes;
  readonly texts?: FeatureTexts;
}
