import { Preferences } from "@/core/platform/Preferences";

/** A phone's persistent storage, in memory: preferences and keystore. */
export class FakePhone {
  /** The stored preferences, each as JSON. */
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
