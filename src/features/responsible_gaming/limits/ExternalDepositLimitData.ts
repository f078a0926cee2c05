import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/**
 * The codes that open the third-party assistant that reviews new deposit limits. Either may be empty.
 */
export interface ExternalDepositLimitData {
  readonly entranceCode: string;
  readonly token: string;
}

export const noExternalData: ExternalDepositLimitData = { entranceCode: "", token: "" };

/** Reads the codes at a path of an answer. */
export const readExternalDepositLimitData = (
  answer: CustomCorvexAnswer,
  path: readonly string[],
): ExternalDepositLimitData => ({
  entranceCode: readJsonPath(answer, [...path, "entrance_code"], "text") ?? "",
  token: readJsonPath(answer, [...path, "token"], "text") ?? "",
});
