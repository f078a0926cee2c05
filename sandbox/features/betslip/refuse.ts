import type { JsonObject } from "../../../src/core/backend/protocol";
import { Refusal } from "../../Refusal";

/** Says no in the backend's own words: the name of a business code, and what it adds to it. */
export const refuse = (name: string, data: JsonObject = {}) =>
  new Refusal(0, { HasError: true, ErrorId: name, Data: [data] });
