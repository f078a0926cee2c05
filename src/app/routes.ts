import type { Routes } from "@/core/navigation/PageProps";
import { features } from "./features";
import { LoadPage } from "./startup/LoadPage";

/** The pages of all features. */
export const routes: Routes = Object.assign(
  { LoadPage: async () => LoadPage },
  ...features.map((feature) => feature.routes),
);
