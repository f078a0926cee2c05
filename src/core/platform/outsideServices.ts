import { analyticsService } from "./analyticsService";
import { attribution } from "./attribution";
import { crashReports } from "./crashReports";
import { startFreshchat } from "./freshchat";

export type EventParameters = Readonly<Record<string, string | number | boolean>>;

/** The two consents are only set where the law requires them. */
export interface AttributionConsent {
  readonly isSubjectToGdpr: boolean;
  readonly forDataUsage?: boolean;
  readonly forAdsPersonalization?: boolean;
}

interface AttributionAccount {
  readonly key: string;
  /** The app's id in Apple's App Store; Android needs none. */
  readonly appStoreId: string;
}

/**
 * Third-party services whose libraries only run on phones. They get a player's id, and nothing else that
 * identifies them.
 */
export interface OutsideServices {
  readonly analytics: {
    logEvent(name: string, parameters: EventParameters): void;
    /** Replaces the former player and their properties. `undefined` for guests. */
    setUser(id: string | undefined, properties: Readonly<Record<string, string>>): void;
  };
  readonly crashReports: {
    startCollecting(): void;
    record(error: unknown, where: string): void;
  };
  /** Finds out what campaign a player came from. */
  readonly attribution: {
    start(account: AttributionAccount, consent: AttributionConsent): Promise<void>;
    logEvent(name: string, parameters: EventParameters): Promise<void>;
    /** Empty for guests. */
    setUser(id: string): void;
    /** The service sends silent messages to this token: if they fail, the app was uninstalled. */
    setPushToken(token: string): void;
  };
  readonly supportChat: {
    start(account: { appId: string; appKey: string; domain: string }): Promise<void>;
  };
}

const own: OutsideServices = {
  analytics: analyticsService,
  crashReports,
  attribution,
  supportChat: { start: async (account) => startFreshchat(account) },
};

let connected = own;

export const outsideServices = (): OutsideServices => connected;

/** Replaces some services in tests; without an argument, restores all. */
export function connectOutsideServices(services: Partial<OutsideServices> = {}) {
  connected = { ...own, ...services };
}
