/*
 * Asks the backend which actions need a code, and turns its callback into a promise. Entries that
 * aren't integers are dropped from the list, and a missing list counts as empty.
 */
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { readJsonPath } from "../parsing/readJsonPath";
import { asInteger } from "../parsing/singleValues";

export const buildGetConfirmationTypesRequest = (): Command => ({
  command: "get_client_confirmation_types",
  params: {},
  rid: "GET_CLIENT_CONFIRMATION_TYPES",
});

/** Ids of the actions for which the player wants to be asked for a code. */
export const readConfirmationTypes = (answer: CustomCorvexAnswer): readonly number[] =>
  readJsonPath(answer, ["details", "ConfirmationTypes"], "list")?.flatMap(
    (id) => asInteger(id) ?? [],
  ) ?? [];

/**
 * An empty `types` has two meanings: the answer held no ids, or there was no answer. Only
 * `outcome` tells them apart.
 */
interface ConfirmationTypes {
  readonly outcome: RequestOutcome;
  readonly types: readonly number[];
}

/**
 * A failed request resolves too, so callers must look at `outcome` instead of waiting for a
 * rejection.
 */
export const fetchConfirmationTypes = (backend: Backend): Promise<ConfirmationTypes> =>
  new Promise((resolve) => {
    backend.request(buildGetConfirmationTypesRequest(), (outcome) => {
      const types = outcome.status === "answered" ? readConfirmationTypes(outcome.answer) : [];
      resolve({ outcome, types });
    });
  });
