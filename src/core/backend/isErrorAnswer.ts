import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { collectErrorDetails } from "./collectErrorDetails";
import { findErrorRecords, isErrorRecord } from "./findErrorRecords";

/** Whether an answer reports an error in any format, even if its own `error` is false. */
export const isErrorAnswer = (answer: CustomCorvexAnswer) =>
  answer.error ||
  collectErrorDetails(answer) !== undefined ||
  [...findErrorRecords(answer.data)].some(isErrorRecord);
