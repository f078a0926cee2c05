/*
 * Turns typed text into suggestions, and a chosen suggestion into form values. Typing goes through
 * a FieldCheck, whose verdicts replace the list; choosing fetches the details of one place, fills
 * in the form and then empties the list.
 */
import type { Backend } from "@/core/backend/Backend";
import { FieldCheck } from "@/core/forms/FieldCheck";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { fillIn } from "../checks/fillIn";
import { fetchPlaceDetails, type PlaceSuggestion, searchPlaces } from "./places";

/** Suggests addresses while the player types, and fills in the one they choose. */
export class AddressLookupController extends ChangeNotifier {
  /** The former ones stay until the next answer. */
  suggestions: readonly PlaceSuggestion[] = [];

  private readonly search: FieldCheck<readonly PlaceSuggestion[]>;

  constructor(backend: Backend) {
    super();
    this.search = new FieldCheck(backend, {
      concerns: (text) => text !== "",
      find: (text, { signal }) => searchPlaces(text, signal),
    });
    this.own(() => this.search.dispose());
    this.search.addListener(() => {
      // A failed search has no verdict, so the former list stays. An empty list is truthy and does
      // replace it.
      if (this.search.verdict) this.suggest(this.search.verdict);
    });
  }

  start() {
    this.search.start();
  }

  type(text: string) {
    // Typing on cancels the choice of a suggestion.
    this.disposeOwned("details");
    this.search.check(text);
  }

  async choose({ placeId }: PlaceSuggestion, form: RegistrationForm) {
    const waiting = new AbortController();
    // Held under "details", the name that typing on disposes, which aborts this request.
    this.own(() => waiting.abort(), "details");
    const details = await fetchPlaceDetails(placeId, waiting.signal);
    // An aborted request gives undefined, but the abort can also come just after the answer was
    // read, so the signal is checked as well.
    if (!details || waiting.signal.aborted) return;
    // Replaces the typed text with an empty one, which the check above doesn't search for.
    this.search.check("");
    fillIn(form, {
      address: details.formattedAddress,
      city: details.city,
      zip_code: details.postalCode,
    });
    this.suggest([]);
  }

  private suggest(suggestions: readonly PlaceSuggestion[]) {
    this.suggestions = suggestions;
    this.notify();
  }
}
