import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

export type VerificationCodeState =
  "notVerified" | "codeSentLoading" | "codeSent" | "codeVerificationLoading" | "codeVerified";

export type VerificationChannel = "email" | "phone";

interface CodeRequest {
  readonly actionType?: number;
  readonly channelType?: number;
  readonly phone?: string;
  readonly email?: string;
}

export const buildSendVerificationCodeRequest = ({
  actionType = 20,
  channelType = 2,
  phone = "",
  email = "",
}: CodeRequest): Command => ({
  command: "send_verification_code",
  params: {
    action_type: actionType,
    channel_type: channelType,
    phone_number: phone,
    email,
  },
  rid: "SEND_VERIFICATION_CODE",
});

const buildCodeRequests = {
  email: (email: string) => buildSendVerificationCodeRequest({ email }),
  phone: (phone: string) =>
    buildSendVerificationCodeRequest({ actionType: 17, channelType: 1, phone }),
};

export const buildVerifyPhoneNumberRequest = (code: number): Command => ({
  command: "verify_phone_number",
  params: { verification_code: code },
  rid: "VERIFY_PHONE_NUMBER",
});

const buildVerifyEmailRequest = (code: number): Command => ({
  command: "verify_email",
  params: { verification_code: code },
  rid: "VERIFY_EMAIL",
});

/** Phone numbers use the same texts as e-mail addresses. */
const textOf = (name: string, args?: Readonly<Record<string, string>>) =>
  translate(`PERSONAL_INFORMATION.EMAIL.VERIFICATION.${name}`, args);

/** In ms, until the profile shows a change that the backend has accepted. */
const refreshPause = 1000;

/** Verifies an e-mail address or a phone number by a code. */
export class ContactVerification extends ChangeNotifier {
  state: VerificationCodeState = "notVerified";
  /** The address or number to verify. */
  contact = "";
  /** The backend has confirmed that it sent the code. */
  isSent = false;
  codesAsked = 0;
  /** The contact that the last entered code was for. */
  contactOfCode = "";

  constructor(
    private readonly backend: Backend,
    readonly channel: VerificationChannel,
    private readonly refreshUserProfile: () => void,
  ) {
    super();
  }

  /** Whether the player can enter a code. */
  get takesCode() {
    return this.state === "codeSent" || this.state === "codeVerificationLoading";
  }

  /** Sends a code to this address or number, by default to the last one. */
  sendCode(text = "") {
    this.contact = text.trim() || this.contact;
    if (!this.contact) return;
    this.isSent = false;
    this.codesAsked += 1;
    this.change("codeSentLoading");
    this.request("code", buildCodeRequests[this.channel](this.contact), (outcome) => {
      this.isSent = outcome.status === "answered";
      // Even after a failure: the code may have arrived all the same, or the player has an earlier one.
      this.change("codeSent");
      if (!this.isSent) return showCodeError(outcome);
      showAlert(textOf("GET_CODE.SUCCESS.TITLE"), {
        subtitle: `${textOf("GET_CODE.SUCCESS.SUB_TITLE")} ${this.contact}`,
      });
    });
  }

  verifyCode(text: string) {
    const code = Number(text);
    if (!/^\d+$/.test(text) || !Number.isSafeInteger(code)) return;
    const build =
      this.channel === "email" ? buildVerifyEmailRequest : buildVerifyPhoneNumberRequest;
    const { contact } = this;
    this.contactOfCode = contact;
    this.change("codeVerificationLoading");
    this.request("proof", build(code), (outcome) => {
      if (outcome.status === "answered") {
        // Cancels the request for another code.
        this.disposeOwned("code");
        this.change("codeVerified");
        showAlert(textOf("CHANGE_EMAIL.SUCCESS.TITLE"), {
          subtitle: textOf("CHANGE_EMAIL.SUCCESS.SUB_TITLE", { contact }),
          style: "constructive",
        });
      } else {
        if (this.state === "codeVerificationLoading") this.change("codeSent");
        showCodeError(outcome);
      }
      const { status } = toOrderOutcome(outcome);
      // Without a clear answer, the profile shows whether it worked.
      if (status === "accepted" || status === "unknown") {
        this.own(after(refreshPause, this.refreshUserProfile), "refresh");
      }
    });
  }

  clear() {
    this.disposeOwned("code", "proof", "refresh");
    this.contact = "";
    this.contactOfCode = "";
    this.isSent = false;
    this.change("notVerified");
  }

  /** One request per slot: a new one cancels the one before. */
  private request(
    slot: "code" | "proof",
    command: Command,
    onOutcome: (outcome: RequestOutcome) => void,
  ) {
    this.own(this.backend.request(command, onOutcome), slot);
  }

  private change(next: VerificationCodeState) {
    this.state = next;
    this.notify();
  }
}

function showCodeError(outcome: RequestOutcome) {
  const errorText =
    outcome.status === "lost"
      ? translate("USER.USER_ALERTS.NO_ANSWER")
      : outcome.answer.errorText || translate("CORVEX_ERRORS.DEFAULT");
  showAlert(textOf("ERROR.TITLE"), { subtitle: errorText, style: "destructive", isError: true });
}
