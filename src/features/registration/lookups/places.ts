/*
 * Asks Google's Places service for address suggestions and for the details of one place, and
 * reduces the answers to flat records of plain strings. Both requests share their headers and go
 * through dataOf, which turns every kind of failure into undefined. Callers therefore need no
 * error handling, but can't tell an aborted request from a failed one.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { httpGetJson } from "@/core/http/httpGetJson";
import { httpPostJsonLogged } from "@/core/http/httpPostJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** A suggestion for the address that the player is typing. */
export interface PlaceSuggestion {
  /**
   * Passed to fetchPlaceDetails once the player chooses this suggestion.
   */
  readonly placeId: string;
  readonly fullText: string;
}

/**
 * A part that the answer lacks is an empty string, not undefined.
 */
interface PlaceDetails {
  readonly formattedAddress: string;
  readonly city: string;
  readonly postalCode: string;
}

const prediction = "suggestions.placePrediction";
/**
 * The service returns only the fields named in the mask header, so whatever readSuggestion reads
 * has to be listed here.
 */
const suggestionFields = [
  `${prediction}.placeId`,
  `${prediction}.text`,
  `${prediction}.structuredFormat.mainText.text`,
  `${prediction}.structuredFormat.secondaryText.text`,
];

const component = "addressComponents";
/**
 * The types are needed to find a component, and the two texts to read it. A part left out here
 * would come back as an empty string, without an error.
 */
const detailFields = [
  "id",
  "formattedAddress",
  `${component}.longText`,
  `${component}.shortText`,
  `${component}.types`,
];

/**
 * URL of the address service. If the setting is empty, a browser sends the requests to the host from
 * which it has loaded the app.
 */
const serviceUrl = () => `${process.env.EXPO_PUBLIC_PLACES_URL ?? ""}/v1`;

/** Addresses are private, so the answers aren't logged. */
const optionsFor = (fields: readonly string[], signal: AbortSignal) => ({
  headers: {
    "Content-Type": "application/json",
    "X-Goog-Api-Key": siteConfig().google.apiKey,
    "X-Goog-FieldMask": fields.join(","),
  },
  signal,
  isRedacted: true,
});

/** Finds British addresses that begin with the input. Returns `undefined` if the request fails. */
export async function searchPlaces(
  input: string,
  signal: AbortSignal,
): Promise<readonly PlaceSuggestion[] | undefined> {
  const search = {
    input,
    includedRegionCodes: ["GB"],
    includedPrimaryTypes: ["street_address", "route", "premise"],
    languageCode: "en-GB",
  };
  const options = optionsFor(suggestionFields, signal);
  const data = await dataOf(
    httpPostJsonLogged(`${serviceUrl()}/places:autocomplete`, search, options),
  );
  // A failure stays undefined, so the caller can keep its old list instead of showing none.
  return data && objectsOf(data.suggestions).map(readSuggestion);
}

/** Returns `undefined` if the request fails. */
export async function fetchPlaceDetails(
  placeId: string,
  signal: AbortSignal,
): Promise<PlaceDetails | undefined> {
  // An id may contain characters with a meaning in a URL: "a/b" becomes "a%2Fb", where a bare
  // slash would start another path segment.
  const url = `${serviceUrl()}/places/${encodeURIComponent(placeId)}`;
  const options = { ...optionsFor(detailFields, signal), isUnlogged: true };
  const data = await dataOf(httpGetJson(url, options));
  if (!data) return undefined;
  const components = objectsOf(data.addressComponents);
  // The city is taken from "locality", or from "postal_town" if the first is missing or empty.
  return {
    formattedAddress: textAt(data, ["formattedAddress"]),
    city: findComponent(components, "locality") || findComponent(components, "postal_town"),
    postalCode: findComponent(components, "postal_code"),
  };
}

async function dataOf(request: ReturnType<typeof httpGetJson>): Promise<JsonObject | undefined> {
  try {
    const { status, data } = await request;
    // The body is checked even after a 200, since it may be a list or a bare value, from which no
    // fields could be read.
    return status === 200 && isJsonObject(data) ? data : undefined;
  } catch {
    // Requests that reject end here, including those aborted through the signal.
    return undefined;
  }
}

const textAt = (data: JsonObject, path: readonly string[]) =>
  readJsonPath({ data }, path, "text") ?? "";

/**
 * An entry without a prediction isn't dropped but gives two empty strings.
 */
const readSuggestion = (entry: JsonObject): PlaceSuggestion => ({
  placeId: textAt(entry, ["placePrediction", "placeId"]),
  fullText: textAt(entry, ["placePrediction", "text", "text"]),
});

function findComponent(components: readonly JsonObject[], type: string): string {
  // The answer's shape isn't guaranteed, so the types are checked to be a list. A component can
  // have several types; the first one that includes the wanted type wins.
  const found = components.find(({ types }) => Array.isArray(types) && types.includes(type));
  // The long text is preferred, and the short one is used if the long one is missing or empty.
  return found ? textAt(found, ["longText"]) || textAt(found, ["shortText"]) : "";
}
