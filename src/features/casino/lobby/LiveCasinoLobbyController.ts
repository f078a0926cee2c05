/*
 * Binds the inherited category logic to the live casino; it doesn't override `onTabChange`, so
 * moves between its tabs aren't reported.
 */
import type { ContentAudience } from "@/core/content/ContentAudience";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { LobbyCategories } from "./LobbyCategories";

/** The live tables by category. */
export class LiveCasinoLobbyController extends LobbyCategories {
  constructor(catalog: CasinoCatalog, audience: Pick<ContentAudience, "revision" | "addListener">) {
    super("live", catalog, audience);
  }
}
