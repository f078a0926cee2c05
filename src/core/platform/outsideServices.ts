import { analyticsService } from "./analyticsService";
import { attribution } from "./attribution";
import { crashReports } from "./crashReports";
import { startFreshchat } from "./freshchat";

/** What an event is described by. */
export type EventParameters = Readonly<Record<string, string | number | boolean>>;

/** Given where the law asks for it; undefined where it doesn't. */
export interface AttributionConsent {
  readonly isSubjectToGdpr: boolean;
  readonly forDataUsage?: boolean;
  readonly forAdsPersonalization?: boolean;
}

interface AttributionAccount {
  readonly key: string;
  /** Apple's number of the app; Android needs none. */
  readonly appStoreId: string;
}

/**
 * Other companies' services that a phone reaches through a library of theirs only. Whatever is told
 * names a player by their id, and says nothing else of who they are.
 */
export interface OutsideServices {
  readonly analytics: {
    logEvent(name: string, parameters: EventParameters): void;
    /** Forgets what was said before. Without an id, nobody is logged in. */
    setUser(id: string | undefined, properties: Readonly<Record<string, string>>): void;
  };
  readonly crashReports: {
    startCollecting(): void;
    record(error: unknown, where: string): void;
  };
  /** Knows which campaign brought the player here. */
  readonly attribution: {
    start(account: AttributionAccount, consent: AttributionConsent): Promise<void>;
    logEvent(name: string, parameters: EventParameters): Promise<void>;
    /** Empty when nobody is logged in. */
    setUser(id: string): void;
    /** A phone that messages no longer reach has lost the app. */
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

/** A test takes the place of some; without an argument, all are the app's own. */
export function connectOutsideServices(services: Partial<OutsideServices> = {}) {
  connected = { ...own, ...services };
}
