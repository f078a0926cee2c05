import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/** The storage behind `Preferences`: the phone's own, or a `Map` in tests. */
export interface TextStore {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
}

export type Preference = string | number | boolean | readonly string[];

/** The player's small settings. Secrets go to `secureStore`. */
export class Preferences {
  constructor(private readonly store: TextStore) {}

  /** The stored value; the fallback if there is none of the same type. */
  read(key: string, fallback: string): string;
  read(key: string, fallback: number): number;
  read(key: string, fallback: boolean): boolean;
  read(key: string, fallback: readonly string[]): readonly string[];
  read(key: string, fallback: Preference): Preference {
    const text = this.store.getString(key);
    if (text === undefined) return fallback;
    try {
      const value: unknown = JSON.parse(text);
      return isSameKind(value, fallback) ? value : fallback;
    } catch {
      return fallback;
    }
  }

  /** The object that `saveObject` stored; empty if there is none. */
  readObject(key: string): JsonObject {
    try {
      const value: unknown = JSON.parse(this.read(key, "{}"));
      return isJsonObject(value) ? value : {};
    } catch {
      return {};
    }
  }

  saveObject(key: string, value: JsonObject) {
    this.save(key, JSON.stringify(value));
  }

  has(key: string): boolean {
    return this.store.getString(key) !== undefined;
  }

  save(key: string, value: Preference) {
    this.store.set(key, JSON.stringify(value));
  }

  remove(key: string) {
    this.store.remove(key);
  }
}

function isSameKind(value: unknown, fallback: Preference): value is Preference {
  if (typeof fallback !== "object") return typeof value === typeof fallback;
  return Array.isArray(value) && value.every((item) => typeof item === "string");
}
