// The protocol of the backend's WebSocket: one JSON text per message, in both directions. The app and
// the sandbox share this file. The compiler checks the examples below.

export type Json = null | boolean | number | string | readonly Json[] | JsonObject;

export interface JsonObject {
  readonly [key: string]: Json | undefined;
}

/** What the app sends. The answer bears the same `rid`; a command without one gets no answer. */
export interface Command {
  readonly command: string;
  readonly params?: JsonObject;
  /** The name of this kind of request, not a counter; often followed by "_" and an id. */
  readonly rid?: string;
}

/** What the backend sends: an answer with the command's `rid`, or a push without one. */
export interface Frame {
  /** 0 when the command was carried out, else the reason why not. */
  readonly code: number | string;
  readonly rid?: string;
  readonly data?: Json;
}

/** Levels of the sport tree, outermost first. Each is an object of items by id. */
export const treeLevels = ["sport", "region", "competition", "game", "market", "event"] as const;

/** A condition of a "get": field to value, or to one of the comparisons. */
export interface Condition {
  readonly [field: string]: Json | undefined;
  readonly "@limit"?: number;
  readonly "@or"?: readonly Condition[];
  readonly "@and"?: readonly Condition[];
}

/** Parameters of "get". A level that `what` doesn't name is left out of the answer. */
export interface Query {
  readonly source: string;
  /** Per level: field names ([] means all), "@count", or both. */
  readonly what: { readonly [level: string]: Json };
  /** Conditions per level. Under "@or": several such filters, of which one must match. */
  readonly where?: { readonly [level: string]: Condition | readonly Query["where"][] };
  readonly subscribe?: boolean;
}

// Examples: opening a session

export const sessionCommand = {
  command: "request_session",
  params: { site_id: 4, source: 102, language: "eng", afec: "5f4dcc3b5aa765d61d8327deb882cf99" },
  rid: "CREATE_SESSION",
} satisfies Command;

export const sessionAnswer = {
  code: 0,
  rid: "CREATE_SESSION",
  data: {
    sid: "b7e1",
    host: "sandbox",
    ip: "127.0.0.1",
    recaptcha_enabled: false,
    recaptcha_version: 3,
    site_key: "",
    recaptcha_actions: ["login", "do_dud"],
    partner_config: { currency: "EUR", supported_currencies: ["EUR"], price_decimals: 2 },
  },
} satisfies Frame;

export const refusal = { code: 12, rid: "LOGIN", data: {} } satisfies Frame;

// Data: one "get", answered once, or kept current by pushes under a subscription id

export const oneShotQuery = {
  command: "get",
  params: {
    source: "config.currency",
    what: { currency: [] },
    where: { currency: { iso_long: { "@in": ["EUR"] } } },
  },
  rid: "GET_CURRENCIES_CONFIG",
} satisfies Command;

export const oneShotAnswer = {
  code: 0,
  rid: "GET_CURRENCIES_CONFIG",
  data: { currency: { "1": { id: 1, name: "Euro", iso_long: "EUR", rounding: 2, rate: 1 } } },
} satisfies Frame;

export const subscription = {
  command: "get",
  params: {
    source: "betting",
    what: { sport: ["id", "name"], game: [["id", "team1_name"]], event: ["id", "price"] },
    where: { game: { id: { "@in": [71] } } },
    subscribe: true,
  },
  rid: "SUBS_GAME_71",
} satisfies Command;

export const subscriptionAnswer = {
  code: 0,
  rid: "SUBS_GAME_71",
  data: {
    subid: "3104",
    data: { sport: { "1": { id: 1, name: "Football", game: { "71": { id: 71 } } } } },
  },
} satisfies Frame;

/** A delta: only what has changed, by subscription id. A null removes its key. */
export const push = {
  code: 0,
  data: { "3104": { sport: { "1": { game: { "71": null } } } } },
} satisfies Frame;

export const unsubscribe = {
  command: "unsubscribe",
  params: { subid: "3104" },
} satisfies Command;

export const unsubscribeBulk = {
  command: "unsubscribe_bulk",
  params: { subids: ["3104", "3105"] },
} satisfies Command;

// Bets: all of a command are placed, or none

export const bets = {
  command: "create_bets",
  params: {
    bets: [
      {
        Type: 1,
        AcceptTypeId: 0,
        OddType: 0,
        EachWay: false,
        IsFreeDudMoney: false,
        Events: [{ SelectionId: 5012, Coeficient: 1.85 }],
        IsSuperDud: false,
        Amount: 10,
        IsBonusMoney: false,
      },
    ],
  },
  rid: "CREATE_BETS",
} satisfies Command;

export const betsAnswer = {
  code: 0,
  rid: "CREATE_BETS",
  data: {
    result: "OK",
    Data: [{ dud_id: 70_001, amount: 10, type: 1, k: 1.85, events: [{ selection_id: 5012 }] }],
  },
} satisfies Frame;

/** Errors about bets and accounts come in `data`, with a name instead of a number. */
export const betsRefusal = {
  code: 0,
  rid: "CREATE_BETS",
  data: { HasError: true, ErrorId: "PriceWasChanged" },
} satisfies Frame;
