import type { Json, JsonObject } from "../src/core/backend/protocol";
import { type Say, sayIn } from "./features/content/languages";

/** Only these fields are shown to players. In others the same words may be codes. */
const readByPlayers = new Set(
  `name Name team1_name sport_name region_name competition_name market_name event_name group_name
  line_name team1 country going title description Description content subject Subject body Body text
  text_locked text_unlocked DocumentTypeName TypeName PeriodTypeName ProductCategoryName
  PaymentSystemName reason bet message verdict Status MarketName SelectionName DisplayMarketName
  DisplaySelectionName`.split(/\s+/),
);

/** Translates an answer into the client's language. The world itself is in English. */
export function translateAnswer(answer: Json, language: string | undefined): Json {
  const say = sayIn(language);
  if (say("Yes") === "Yes") return answer;
  return typeof answer === "string" ? translatePage(answer, say) : translateFields(answer, say);
}

/** `isRead`: the data's texts are read by players. */
function translateFields(data: Json, say: Say, isRead = false): Json {
  if (typeof data === "string" && isRead) return say(data);
  if (typeof data !== "object" || data === null) return data;
  if (Array.isArray(data)) return data.map((one) => translateFields(one, say, isRead));
  const fields = Object.entries(data as JsonObject).map(([name, value]) => [
    name,
    value === undefined ? value : translateFields(value, say, readByPlayers.has(name)),
  ]);
  return Object.fromEntries(fields);
}

/**
 * Translates the texts between tags and in quotes. In scripts, a single quoted word may be a code, and
 * stays.
 */
const translatePage = (page: string, say: Say): string =>
  page
    .replace(/>([^<>]+)</g, (_, text: string) => `>${say(text)}<`)
    .replace(/ aria-label="(\w+)"/g, (_, text: string) => ` aria-label="${say(text)}"`)
    .replace(/"([^"\n]*)"/g, (quoted, text: string) =>
      text.includes(" ") ? `"${say(text)}"` : quoted,
    );
