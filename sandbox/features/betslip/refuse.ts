import type { JsonObject } from "../../../src/core/backend/protocol";
import { Refusal } from "../../Refusal";

/** A refusal of an order: the backend's error name, with its data. */
export const refuse = (name: string, data: JsonObject = {}) =>
  new Refusal(0, { HasError: true, ErrorId: name, Data: [data] });
