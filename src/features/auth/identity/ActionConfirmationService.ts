import type { Backend } from "@/core/backend/Backend";
import { loginValues } from "@/core/brand/loginValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import { ActionConfirmation } from "./ActionConfirmation";

interface Options {
  /** Called if the player gives up or isn't recognised. */
  readonly onCancel?: () => void;
  /** The player's address, if nobody is logged in. */
  readonly email?: string;
}

/** For some brands, a provider checks the player's face before money moves or an account changes. */
export class ActionConfirmationService extends ChangeNotifier {
  private running?: ActionConfirmation;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.own(() => this.running?.dispose());
  }

  /** Runs the action after the identity check, or at once if the brand has none. */
  runWithActionConfirmation(action: () => void, { onCancel, email }: Options = {}) {
    if (!loginValues.confirmsActionsByFace) return action();
    this.running?.end(false);
    const onEnd = (isConfirmed: boolean) => {
      this.running = undefined;
      if (isConfirmed) action();
      else onCancel?.();
    };
    const request = buildUrlRequest(email);
    this.running = new ActionConfirmation(this.backend, this.session, request, onEnd);
    this.running.start();
  }
}

const buildUrlRequest = (email?: string) => ({
  command: `get_legitimuz_action_confirmation_url${email ? "_by_email" : ""}`,
  params: email ? { email } : {},
  rid: "GET_SIGNICAT_ACTION_CONFIRMATION_URL",
});
