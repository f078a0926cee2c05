import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { toText } from "@/core/parsing/singleValues";
import type { CalendarDay } from "@/core/time/calendarDays";

/** The holder of a CPF, Brazil's tax number, as recorded in the state's register. */
export interface CpfInfo {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly birthDate?: CalendarDay;
  /** Whether the number is valid and active. */
  readonly isRegular: boolean;
  readonly zipCode?: string;
  readonly city?: string;
  readonly address?: string;
}

export function readCpfInfo(details: JsonObject): CpfInfo {
  const address = isJsonObject(details.Address) ? details.Address : {};
  const [firstName, ...otherNames] = tidyText(details.Name).split(/\s+/);
  return {
    firstName: firstName || undefined,
    lastName: otherNames.join(" ") || undefined,
    birthDate: readBirthDate(details.BirthDate),
    isRegular: tidyText(details.Situation).toUpperCase() === "REGULAR",
    zipCode: tidyText(address.ZipCode) || undefined,
    city: joined(address.City, address.Town),
    address: joined(address.Address, address.numero),
  };
}

const tidyText = (raw: Json | undefined) => toText(raw).trim();

const joined = (...raw: readonly (Json | undefined)[]) =>
  raw.map(tidyText).filter(Boolean).join(", ") || undefined;

/**
 * Reads a date of birth, sent in seconds since 1970, at midnight UTC. In Brazil's time zone it would be
 * the day before.
 */
function readBirthDate(raw: Json | undefined): CalendarDay | undefined {
  const text = tidyText(raw);
  const date = new Date(Number(text) * 1000);
  const isThere = /^-?\d+$/.test(text) && !Number.isNaN(date.getTime());
  return isThere ? date.toISOString().slice(0, 10) : undefined;
}
