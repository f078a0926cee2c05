import type { JsonObject } from "@/core/backend/protocol";
import document from "../../../assets/config/config_1.0.0.json";

/**
 * The site configuration that this version of the app was built with. It's also an example of all
 * settings.
 */
export const builtInConfig: JsonObject = document;
