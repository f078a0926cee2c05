import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { collectErrorDetails } from "./collectErrorDetails";
import { findErrorRecords, isErrorRecord } from "./findErrorRecords";

/** Whether an answer tells of an error in any way, also where its own flag doesn't say so. */
export const isErrorAnswer = (answer: CustomCorvexAnswer) =>
  answer.error ||
  collectErrorDetails(answer) !== undefined ||
  [...findErrorRecords(answer.data)].some(isErrorRecord);
