/*
 * Asks the backend for the player's additional details and reads them from its answer. One table
 * of fields yields both the reader and its type, so a change there affects both.
 */
import type { Command } from "@/core/backend/protocol";
import {
  at,
  boolean,
  decimal,
  type Infer,
  object,
  optional,
  type Schema,
  text,
} from "../parsing/schemas";

export const buildGetClientInfoRequest = (): Command => ({
  command: "get_client_info",
  params: {},
  rid: "GET_CLIENT_INFO",
});

/**
 * Cuts decimals off instead of rounding: 2500.9 becomes 2500.
 */
const wholeNumber: Schema<number> = (raw, path) => decimal()(raw, path).trunc().toNumber();

/**
 * The quoted names are the backend's keys, and must match them exactly.
 */
const fields = {
  occupation: at("Occupation", text()),
  salaryMin: at("SalaryMin", wholeNumber),
  salaryMax: at("SalaryMax", wholeNumber),
  telegramId: at("TelegramId", text()),
  isNoPredefinedDepositLimit: at("IsNoPredefinedDepositLimit", optional(boolean())),
};

/** Data that players give about themselves besides their profile, such as their occupation. */
export type ClientAdditionalInfo = Infer<typeof fields>;

export const readClientAdditionalInfo = object(fields);
