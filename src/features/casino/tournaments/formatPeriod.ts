import { parseUtcDate } from "@/core/formats/parseUtcDate";

/** From when until when; empty where neither is set. */
export function formatPeriod(start: string, end: string): string {
  const dates = [start, end].map((date) => parseUtcDate(date) || "…");
  return dates.every((date) => date === "…") ? "" : dates.join(" – ");
}
