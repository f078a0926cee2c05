import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { readDecision } from "@/core/backend/readDecision";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { loginValues } from "@/core/brand/loginValues";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type CalendarDay, isCalendarDay } from "@/core/time/calendarDays";

/** The player's data from their profile. Any value may be empty. */
interface KnownPlayer {
  readonly personalId: string;
  readonly birthDate: string;
  /** With the country code. */
  readonly phone: string;
}

const countryCode = "55";
/** Digits of a phone number without the country code. */
const maxDigits = 11;

const digitsOf = (text: string) => text.replace(/\D/g, "");

/** Removes the country code; empty for another country's number. */
function readPhone(phone: string): string {
  const digits = digitsOf(phone);
  const atHome = digits.length > maxDigits ? digits.replace(/^55/, "") : digits;
  return atHome.length > maxDigits ? "" : atHome;
}

/** The form on which players confirm their identity, as the country requires before they can play. */
export class KycProcessController extends ChangeNotifier {
  /** The player's tax number, with or without dots and dash. */
  cpf = "";
  birthDate?: CalendarDay;
  /** Without the country code. */
  phone = "";
  cpfStatus: "unchecked" | "checking" | "refused" | "verified" = "unchecked";
  isPhoneMissing = false;
  isSaving = false;

  constructor(private readonly backend: Backend) {
    super();
  }

  start({ personalId, birthDate, phone }: KnownPlayer) {
    this.cpf = personalId;
    this.birthDate = isCalendarDay(birthDate) ? birthDate : undefined;
    this.phone = readPhone(phone);
    this.notify();
  }

  get canSave(): boolean {
    return this.cpfStatus === "verified" && this.birthDate !== undefined && this.phone !== "";
  }

  /** A new number has to be verified again. */
  readonly setCpf = (cpf: string) => {
    if (cpf === this.cpf) return;
    this.disposeOwned("check");
    this.cpf = cpf;
    this.cpfStatus = "unchecked";
    this.notify();
  };

  readonly setBirthDate = (day: CalendarDay) => {
    this.birthDate = day;
    this.notify();
  };

  readonly setPhone = (phone: string) => {
    this.phone = phone;
    this.isPhoneMissing = phone === "";
    this.notify();
  };

  checkCpf() {
    this.cpfStatus = "checking";
    const command = {
      command: "validate_cpfs",
      params: { cpfs: digitsOf(this.cpf) },
      rid: "VALIDATE_CPFS",
    };
    this.own(
      this.backend.request(command, (outcome) => this.onChecked(outcome)),
      "check",
    );
    this.notify();
  }

  /** `onAccepted` is called if the player may play now. */
  save(onAccepted: () => void) {
    if (!this.canSave || this.isSaving) return;
    this.isSaving = true;
    this.own(
      this.backend.request(this.buildAcceptBrazilTermsRequest(), (outcome) => {
        this.isSaving = false;
        this.notify();
        if (outcome.status === "answered") onAccepted();
        else showFailure(outcome);
      }),
      "save",
    );
    this.notify();
  }

  private buildAcceptBrazilTermsRequest(): Command {
    return {
      command: "accept_brazil_terms_and_conditions",
      params: {
        terms_and_conditions_version: loginValues.nationalTermsVersion,
        personal_id: digitsOf(this.cpf),
        mobile_phone: countryCode + digitsOf(this.phone),
        birth_date: this.birthDate,
      },
      rid: "ACCEPT_BRAZIL_TERMS_AND_CONDITIONS",
    };
  }

  private onChecked(outcome: RequestOutcome) {
    if (outcome.status === "answered") {
      this.cpfStatus = "verified";
      showAlert(translate("KYC_PROCESS.DIALOG.SUCCESS.TITLE"), {
        style: "constructive",
        subtitle: translate("KYC_PROCESS.DIALOG.SUCCESS.CPF_VERIFIED"),
      });
    } else {
      // Without an answer, the number may still be right.
      this.cpfStatus = readDecision(outcome) ? "refused" : "unchecked";
      showFailure(outcome);
    }
    this.notify();
  }
}

const showFailure = (outcome: RequestOutcome) =>
  showAlert(translate("KYC_PROCESS.DIALOG.ERROR.TITLE"), {
    style: "destructive",
    isError: true,
    subtitle:
      outcome.status === "lost"
        ? translate("USER.USER_ALERTS.NO_ANSWER")
        : outcome.answer.errorText,
  });
