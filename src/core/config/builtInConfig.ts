import type { JsonObject } from "@/core/backend/protocol";
import document from "../../../assets/config/config_1.0.0.json";

/** The document that this version of the app was built with. It also shows all that a document may say. */
export const builtInConfig: JsonObject = document;
