import type { OpenApp } from "../support/openApp";

export interface Stage extends OpenApp {
  /** Takes a screenshot of the current state in every theme. */
  take(state: string): Promise<void>;
}

/** A scripted walk through the app that takes screenshots. */
export interface Scene {
  /** A busy world has full lists, but takes a second to make. */
  readonly isBusy?: boolean;
  play(stage: Stage): Promise<unknown>;
}
