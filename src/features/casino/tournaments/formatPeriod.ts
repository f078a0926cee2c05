import { parseUtcDate } from "@/core/formats/parseUtcDate";

/**
 * Formats a start and an end; empty if neither is set. On a narrow screen each date has its own line.
 */
export function formatPeriod(start: string, end: string): string {
  const dates = [start, end].map((date) => parseUtcDate(date) || "…");
  if (dates.every((date) => date === "…")) return "";
  return dates.map((date) => date.replaceAll(" ", "\u00a0")).join("\u00a0– ");
}
