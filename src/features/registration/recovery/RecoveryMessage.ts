import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

interface Handlers {
  readonly onSent: () => void;
  readonly onRefused?: (answer: CustomCorvexAnswer) => void;
}

/**
 * Sends a message to a player who can't log in, one at a time. The result is shown even if the page has
 * been closed.
 */
export abstract class RecoveryMessage extends ChangeNotifier {
  isLoading = false;

  constructor(protected readonly backend: Backend) {
    super();
  }

  protected request(command: Command, { onSent, onRefused = showRefusal }: Handlers) {
    this.setLoading(true);
    const ask = this.backend.request(command, (outcome) => {
      this.setLoading(false);
      if (outcome.status === "answered") onSent();
      else if (outcome.status !== "lost") onRefused(outcome.answer);
      else showRefusal({ errorText: translate("FORGOT_PASSWORD.NO_ANSWER") });
    });
    this.own(ask, "message");
  }

  protected setLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    this.notify();
  }
}
