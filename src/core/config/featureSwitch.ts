import type { Json } from "@/core/backend/protocol";
import {
  type Infer,
  jsonObject,
  object,
  optional,
  type Schema,
  type Shape,
} from "../parsing/schemas";
import { boolean } from "./settingSchemas";

/** The value of a remote feature flag; undefined when it is unknown or isn't true or false. */
export type FlagReader = (key: string) => boolean | undefined;

const knowNone: FlagReader = () => undefined;

let readFlag = knowNone;
let areLate = false;

/** Sets the source of remote flags. Switches that were parsed before don't change. */
export function setFlagReader(next: FlagReader = knowNone, isLate = false) {
  readFlag = next;
  areLate = isLate;
}

/** Whether the flags have come so long after the login that a game may be under way. */
export const areFlagsLate = (): boolean => areLate;

/**
 * Whether a switch of the site configuration is on; undefined if it has no `enabled`. A remote flag,
 * named by `growthbook_key`, can turn the switch off, never on.
 */
export function readFeatureSwitch(raw: Json | undefined, path = "switch"): boolean | undefined {
  const { enabled, growthbook_key: key } = jsonObject()(raw, path);
  const isOn = optional(boolean())(enabled, `${path}.enabled`);
  const isVetoed = typeof key === "string" && key !== "" && readFlag(key) === false;
  return isOn && !isVetoed;
}

/** Reads a switch that has no further settings as true or false. */
export function featureSwitch(fallback = false): Schema<boolean> {
  return (raw, path) => readFeatureSwitch(raw, path) ?? fallback;
}

/** A switch with further settings beside it: an object whose `enabled` tells whether it is on. */
export function switchWith<Settings extends Shape>(settings: Settings) {
  const readSettings = object(settings);
  const read: Schema<Infer<Settings> & { readonly enabled: boolean }> = (raw, path) => ({
    ...readSettings(raw, path),
    enabled: featureSwitch()(raw, path),
  });
  return read;
}
