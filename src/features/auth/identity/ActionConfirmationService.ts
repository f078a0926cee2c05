import type { Backend } from "@/core/backend/Backend";
import { loginValues } from "@/core/brand/loginValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import { ActionConfirmation } from "./ActionConfirmation";

interface Options {
  /** The player gives up, or isn't recognised. */
  readonly onCancel?: () => void;
  /** Whose identity it is, where nobody is logged in. */
  readonly email?: string;
}

/** Some brands have another company look at the player's face before money or an account changes hands. */
export class ActionConfirmationService extends ChangeNotifier {
  private running?: ActionConfirmation;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.own(() => this.running?.dispose());
  }

  /** Runs the action once the player has proved who they are: at once where nobody asks. */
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
