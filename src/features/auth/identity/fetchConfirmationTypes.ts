import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import type { Json } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";

const request = {
  command: "get_client_confirmation_types",
  params: {},
  rid: "GET_CLIENT_CONFIRMATION_TYPES",
};

interface ConfirmationTypes {
  readonly outcome: Outcome;
  /** The actions for which the player wants to be asked a code, as the backend numbers them. */
  readonly types: readonly Json[];
}

export const fetchConfirmationTypes = (backend: Backend): Promise<ConfirmationTypes> =>
  new Promise((resolve) => {
    backend.ask(request, (outcome) => {
      const types =
        outcome.status === "answered" &&
        readJsonPath(outcome.answer, ["details", "ConfirmationTypes"], "list");
      resolve({ outcome, types: types || [] });
    });
  });
