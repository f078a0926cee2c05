import type { OpenApp } from "../support/openApp";

export interface Stage extends OpenApp {
  /** Takes a picture of what is there now, in every theme. */
  take(state: string): Promise<void>;
}

/** A walk through the app that stops for pictures. */
export interface Scene {
  /** A busy world has full lists, but takes a second to make. */
  readonly isBusy?: boolean;
  play(stage: Stage): Promise<unknown>;
}
