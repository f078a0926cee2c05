import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import type { OnOutcome, RequestOutcome } from "@/core/backend/sendRequest";
import { notSentAnswer } from "@/core/backend/syntheticAnswers";
import { siteConfig } from "@/core/config/siteConfig";
import { currentUserId } from "@/core/session/currentUserId";
import { isAccountKnown } from "@/core/session/isAccountKnown";
import type { Disposer } from "@/core/state/Disposer";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { trackWithdrawalVerificationCancel } from "../payments/walletEvents";
import { askToAcceptFee } from "./askToAcceptFee";
import { readWithdrawalFee } from "./WithdrawalFeeInfo";
import type { WithdrawalOrder } from "./WithdrawalOrder";

/** Stands for an order that the player has cancelled themselves, so no error is shown. */
export const givenUpAnswer: CustomCorvexAnswer = {
  rid: "MAKE_WITHDRAWAL",
  data: {},
  error: true,
  errorText: "",
  errorCode: "",
  errorAnalytics: "",
  isFromClient: true,
};

const givenUp: RequestOutcome = { status: "notSent", answer: givenUpAnswer };

/**
 * Asks the player for what a withdrawal needs, such as a code. Resolves with extra parameters, or
 * `undefined` if they cancelled.
 */
type Prepare = (order: WithdrawalOrder) => Promise<JsonObject | undefined>;

/**
 * Everything between the tap and the payout: confirmations, codes, the order and its fee. Implements
 * `Backend`, so that `MoneyRequest` guards all of it as a single order.
 */
export class WithdrawalFlow implements Backend {
  constructor(
    private readonly backend: Backend,
    private readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
    private readonly prepare: Prepare,
    /** Whether the form that sent the order is still open. */
    private readonly isOpen: (order: WithdrawalOrder) => boolean,
  ) {}

  get answers() {
    return this.backend.answers;
  }

  get requestIds() {
    return this.backend.requestIds;
  }

  send(command: Command) {
    this.backend.send(command);
  }

  request(order: WithdrawalOrder, onOutcome: OnOutcome): Disposer {
    const playerId = currentUserId();
    let isLeft = false;
    let stopAsking = () => {};
    const mayLeave = () => !isLeft && playerId === currentUserId();
    const dispatch = (params: JsonObject) =>
      new Promise<RequestOutcome>((resolve) => {
        const { command, rid } = order;
        const send = () => {
          if (!mayLeave()) return resolve(givenUp);
          // The player may have just been switched to another of their accounts, whose profile hasn't
          // loaded yet.
          if (!isAccountKnown()) {
            return resolve({ status: "notSent", answer: notSentAnswer("MAKE_WITHDRAWAL") });
          }
          stopAsking = this.backend.request({ command, params, rid }, resolve);
        };
        const onCancel = () => {
          trackWithdrawalVerificationCancel();
          resolve(givenUp);
        };
        this.confirmations.runWithActionConfirmation(send, { onCancel });
      });
    this.walk(order, dispatch).then((outcome) => {
      if (!isLeft) onOutcome(outcome);
    });
    return () => {
      isLeft = true;
      stopAsking();
    };
  }

  private async walk(
    order: WithdrawalOrder,
    dispatch: (params: JsonObject) => Promise<RequestOutcome>,
  ): Promise<RequestOutcome> {
    const extras = await this.prepare(order);
    if (!extras) return givenUp;
    const params = { ...order.params, ...extras };
    const goOut = () => {
      order.isFinal = true;
      return dispatch(params);
    };
    if (!siteConfig().payments.withdrawPrecheck) return goOut();

    const payee = { ...order.params.payee, precheck: true };
    const outcome = await dispatch({ ...params, payee });
    const fee = outcome.status === "answered" ? readWithdrawalFee(outcome.answer) : undefined;
    // Players who have left the form aren't asked for a fee.
    if (!fee || !this.isOpen(order)) return outcome;
    if (!(await askToAcceptFee(fee))) return givenUp;
    return goOut();
  }
}
