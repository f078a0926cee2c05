import { Preferences } from "@/core/platform/Preferences";

/** What a phone keeps when the app ends, in memory: its preferences and its keystore. */
export class FakePhone {
  /** As they are written: JSON texts. */
  readonly stored = new Map<string, string>();
  readonly secrets = new Map<string, string>();

  readonly preferences = new Preferences({
    getString: (key) => this.stored.get(key),
    set: (key, value) => this.stored.set(key, value),
    remove: (key) => this.stored.delete(key),
  });

  readonly secureStore = {
    readSecret: async (key: string) => this.secrets.get(key) ?? null,
    saveSecret: async (key: string, value: string) => void this.secrets.set(key, value),
    deleteSecret: async (key: string) => void this.secrets.delete(key),
  };
}
