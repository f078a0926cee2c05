import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** With what the assistant opens who looks at new deposit limits. Either may be empty. */
export interface ExternalDepositLimitData {
  readonly entranceCode: string;
  readonly token: string;
}

export const noExternalData: ExternalDepositLimitData = { entranceCode: "", token: "" };

/** What an answer holds of it at this path. */
export const readExternalDepositLimitData = (
  answer: CustomCorvexAnswer,
  path: readonly string[],
): ExternalDepositLimitData => ({
  entranceCode: readJsonPath(answer, [...path, "entrance_code"], "text") ?? "",
  token: readJsonPath(answer, [...path, "token"], "text") ?? "",
});
