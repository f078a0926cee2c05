import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import type { JsonObject } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { httpGetJson } from "@/core/http/httpGetJson";
import { translate } from "@/core/localization/translate";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean } from "@/core/parsing/singleValues";

/** Groups who may not play, by the service's names. */
const blocked = [
  "minor",
  "deseased",
  "dud_owner",
  "dud_employee",
  "dud_owner_relative",
  "dud_employee_relative",
  "fraudster",
  "linked_sports",
];

/** Groups who may play, but are monitored. */
const monitored = ["pep", "government_assistance"];

/** The alert, if any, and the analytics for each result. */
const outcomes = {
  unknown: {
    alert: "REGISTRATION.ERRORS.CPF_NETWORK",
    code: "0",
    name: "CPF Network Error",
    triggerAction: "cpf_validation_network_error",
  },
  blocked: {
    alert: "REGISTRATION.ERRORS.CPF_BLOCKED",
    code: "CPF_BLOCKED",
    name: "CPF Blocked",
    triggerAction: "cpf_validation_blocked",
  },
  monitored: {
    alert: "REGISTRATION.ERRORS.CPF_MONITORING",
    code: "CPF_MONITORING",
    name: "CPF Monitoring",
    triggerAction: "cpf_validation_monitoring",
  },
  valid: {
    alert: undefined,
    code: "200",
    name: "CPF Valid",
    triggerAction: "cpf_validation_success",
  },
};

/**
 * Asks the identity service whether somebody may play, and shows the alert for the result, if there is
 * one.
 */
export async function screenCpf(
  cpf: string,
  signal: AbortSignal,
): Promise<keyof typeof outcomes | undefined> {
  const screening = await fetchScreening(cpf, signal);
  if (signal.aborted) return undefined;
  const outcome = screening ? judge(screening) : "unknown";
  const { alert, ...response } = outcomes[outcome];
  if (alert) {
    showAlert(translate(alert), {
      style: "destructive",
      primaryAction: { label: translate("REGISTRATION.BUTTONS.OK_BUTTON"), style: "ok" },
    });
  }
  analyticsTracker.trackRegistrationResponse({ ...response, visualElement: alert !== undefined });
  return outcome;
}

function judge({ blacklist, blacklist_info: raw }: JsonObject): keyof typeof outcomes {
  const info = isJsonObject(raw) ? raw : {};
  const isOneOf = (names: readonly string[]) => names.some((name) => asBoolean(info[name]));
  if (!asBoolean(blacklist)) return "valid";
  if (isOneOf(blocked)) return "blocked";
  return isOneOf(monitored) ? "monitored" : "valid";
}

/**
 * Host of the screening service. If the setting is empty, a browser sends the requests to the host from
 * which it has loaded the app.
 */
const serviceUrl = () => process.env.EXPO_PUBLIC_IDENTITY_CHECK_URL ?? "";

async function fetchScreening(cpf: string, signal: AbortSignal): Promise<JsonObject | undefined> {
  const headers = {
    "Content-Type": "application/json",
    Origin: process.env.EXPO_PUBLIC_IDENTITY_CHECK_ORIGIN ?? "",
    "x-api-key": process.env.EXPO_PUBLIC_IDENTITY_CHECK_KEY ?? "",
  };
  try {
    const { status, data } = await httpGetJson(`${serviceUrl()}/public/consultas/cpf`, {
      query: { cpf },
      headers,
      signal,
      isRedacted: true,
    });
    return status === 200 && isJsonObject(data) ? data : undefined;
  } catch {
    return undefined;
  }
}
