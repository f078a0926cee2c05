/*
 * Records the attribution calls and sends nothing. The consent object keeps its arguments in
 * order, so a test can compare them as one list.
 */
import { jest } from "@jest/globals";

export class AppsFlyerConsent {
  readonly given: readonly (boolean | undefined)[];

  constructor(...given: (boolean | undefined)[]) {
    this.given = given;
  }
}

export default {
  initSdk: jest.fn(async () => "started"),
  setConsentData: jest.fn(),
  startSdk: jest.fn(),
  logEvent: jest.fn(async () => "sent"),
  setCustomerUserId: jest.fn(),
  updateServerUninstallToken: jest.fn(),
};
