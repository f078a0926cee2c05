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
  /** Changes that the store hasn't taken yet, as on a full phone. `undefined` removes the value. */
  private readonly unstored = new Map<string, string | undefined>();

  constructor(private readonly store: TextStore) {}

  /** The stored value; the fallback if there is none of the same type. */
  read(key: string, fallback: string): string;
  read(key: string, fallback: number): number;
  read(key: string, fallback: boolean): boolean;
  read(key: string, fallback: readonly string[]): readonly string[];
  read(key: string, fallback: Preference): Preference {
    const text = this.readText(key);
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
    return this.readText(key) !== undefined;
  }

  /**
   * Returns whether the value is stored. Never throws: on a full phone, the value is kept until the app
   * ends, and each later change tries to store it again.
   */
  save(key: string, value: Preference): boolean {
    return this.change(key, JSON.stringify(value));
  }

  /** Never throws either. */
  remove(key: string) {
    this.change(key, undefined);
  }

  private readText(key: string): string | undefined {
    return this.unstored.has(key) ? this.unstored.get(key) : this.store.getString(key);
  }

  private change(key: string, text: string | undefined): boolean {
    this.unstored.set(key, text);
    for (const [name, next] of this.unstored) {
      try {
        if (next === undefined) this.store.remove(name);
        else this.store.set(name, next);
        // On a full phone, `set` throws, but `remove` just leaves the value.
        const isLeft = next === undefined && this.store.getString(name) !== undefined;
        if (!isLeft) this.unstored.delete(name);
      } catch {}
    }
    return !this.unstored.has(key);
  }
}

function isSameKind(value: unknown, fallback: Preference): value is Preference {
  if (typeof fallback !== "object") return typeof value === typeof fallback;
  return Array.isArray(value) && value.every((item) => typeof item === "string");
}
