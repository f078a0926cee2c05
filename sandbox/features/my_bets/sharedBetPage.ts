import type { Json, JsonMap } from "../../../src/core/backend/protocol";
import { isMap } from "../../query/conditions";
import { webPage } from "../../webPage";
import { listOf } from "../betslip/listOf";

/** A bet that somebody shows to others. */
export interface SharedBet {
  readonly title: string;
  /** Such as "Stake" and "10 €". */
  readonly amounts: readonly (readonly [label: string, value: string])[];
  readonly events: Json | undefined;
  /** Where one may bet the same. */
  readonly link?: string;
}

const asText = (text: unknown) =>
  String(text).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** The picture of a bet, as whoever gets the link sees it. */
export function sharedBetPage({ title, amounts, events, link }: SharedBet): string {
  const rows = [
    ...listOf(events)
      .filter(isMap)
      .map((event) => [describe(event), event.coeficient] as const),
    ...amounts,
  ].map(([label, value], index) => {
    const y = 32 * (index + 1);
    return `<text x="0" y="${y}">${asText(label)}</text>
<text x="100%" y="${y}" text-anchor="end" font-weight="600">${asText(value)}</text>`;
  });
  const picture = `<svg width="100%" height="${32 * (rows.length + 1)}" fill="currentColor">
${rows.join("\n")}
</svg>`;
  return webPage(asText(title), picture + (link ? `<p><a href="${asText(link)}">Bet</a></p>` : ""));
}

const describe = ({ event_name, team1, team2 }: JsonMap) => `${event_name} · ${team1} – ${team2}`;
