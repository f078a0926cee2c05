import type { Command } from "@/core/backend/protocol";
import {
  at,
  decimal,
  flag,
  group,
  type Kind,
  optional,
  text,
  type ValueOf,
} from "../parsing/kinds";

export const buildGetClientInfoRequest = (): Command => ({
  command: "get_client_info",
  params: {},
  rid: "GET_CLIENT_INFO",
});

const wholeNumber: Kind<number> = (found, path) => decimal()(found, path).trunc().toNumber();

const fields = {
  occupation: at("Occupation", text()),
  salaryMin: at("SalaryMin", wholeNumber),
  salaryMax: at("SalaryMax", wholeNumber),
  telegramId: at("TelegramId", text()),
  isNoPredefinedDepositLimit: at("IsNoPredefinedDepositLimit", optional(flag())),
};

/** What the player told of themselves beyond the profile. */
export type ClientAdditionalInfo = ValueOf<typeof fields>;

export const readClientAdditionalInfo = group(fields);
