/** What an event or a player is described by. */
export type EventParameters = Readonly<Record<string, string | number | boolean>>;

/** Given where the law asks for it; undefined where it doesn't. */
export interface AttributionConsent {
  readonly isSubjectToGdpr: boolean;
  readonly forDataUsage?: boolean;
  readonly forAdsPersonalization?: boolean;
}

/** Other companies' services that a phone reaches through a library of theirs only. */
export interface OutsideServices {
  readonly analytics: {
    logEvent(name: string, parameters: EventParameters): void;
    /** Without an id, nobody is logged in. */
    setUser(id: string | undefined, properties: EventParameters): void;
  };
  readonly crashReports: {
    startCollecting(): void;
    record(error: unknown, where: string): void;
  };
  /** Knows which campaign brought the player here. */
  readonly attribution: {
    start(key: string, consent: AttributionConsent): Promise<void>;
    logEvent(name: string, parameters: EventParameters): Promise<void>;
  };
  readonly supportChat: {
    start(account: { appId: string; appKey: string; domain: string }): Promise<void>;
  };
}

const silent: OutsideServices = {
  analytics: { logEvent() {}, setUser() {} },
  crashReports: { startCollecting() {}, record() {} },
  attribution: { async start() {}, async logEvent() {} },
  supportChat: { async start() {} },
};

let connected = silent;

export const outsideServices = (): OutsideServices => connected;

/** A release build connects what it has, before anything else starts. The rest stays silent. */
export function connectOutsideServices(services: Partial<OutsideServices> = {}) {
  connected = { ...silent, ...services };
}
