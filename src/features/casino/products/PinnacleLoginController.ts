import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

export type PinnacleProduct = "sport" | "esport";

interface Login {
  readonly status: LoadStatus;
  /** Contains the player's login: use it in the frame only. */
  readonly url: string;
}

const requestNames: Readonly<Record<PinnacleProduct, string>> = {
  sport: "PINNACLE_LOGIN_SPORT",
  esport: "PINNACLE_LOGIN_ESPORT",
};

const waiting: Login = { status: "loading", url: "" };

/** Logs the player in to a third-party sportsbook, and to its e-sports. */
export class PinnacleLoginController extends ChangeNotifier {
  logins: Readonly<Record<PinnacleProduct, Login>> = { sport: waiting, esport: waiting };

  constructor(
    private readonly backend: Pick<Backend, "request">,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
  }

  /** `oddsFormat` makes that site show prices as the app does. */
  loginToPinnacle(oddsFormat: number) {
    this.login("sport", oddsFormat);
    this.login("esport", oddsFormat);
    // After a reconnect or a change of language, requests fail until the player is logged in again.
    const retry = () => {
      for (const product of ["sport", "esport"] as const) {
        if (this.logins[product].status === "error") this.login(product, oddsFormat);
      }
    };
    this.own(this.session.follow({ onProfile: retry }), "player");
  }

  login(product: PinnacleProduct, oddsFormat: number) {
    this.set(product, waiting);
    const command = {
      command: "pinnacle_login",
      params: { odd_type: oddsFormat, is_esport: product === "esport" },
      rid: requestNames[product],
    };
    const dispose = this.backend.request(command, (outcome) => {
      const url =
        outcome.status === "answered" &&
        readJsonPath(outcome.answer, ["details", "loginUrl"], "text");
      this.set(product, url ? { status: "loaded", url } : { status: "error", url: "" });
    });
    this.own(dispose, product);
  }

  private set(product: PinnacleProduct, login: Login) {
    this.logins = { ...this.logins, [product]: login };
    this.notify();
  }
}
