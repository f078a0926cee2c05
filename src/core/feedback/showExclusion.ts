import { translate } from "@/core/localization/translate";
import { type ExclusionState, storedExclusion } from "@/core/session/storedExclusion";
import type { Disposer } from "@/core/state/Disposer";
import { showAlert } from "./showAlert";

const textKeys = { excluded: "EXCLUDED", closed: "CLOSED", inDoubt: "EXCLUSION_UNKNOWN" } as const;

/** The message for players who have excluded themselves, shown instead of an invitation to log in. */
export function describeExclusion(state: ExclusionState) {
  const textOf = (part: string) => translate(`USER.USER_ALERTS.${textKeys[state]}.${part}`);
  return { title: textOf("TITLE"), text: textOf("SUB_TITLE") };
}

/** Tells players that they can't log in because they have excluded themselves. */
export function showExclusion(): Disposer {
  if (!storedExclusion.isInForce) storedExclusion.set();
  return show(storedExclusion.state);
}

/**
 * Tells players whose login was just refused that they have excluded themselves. Ignores the stored
 * `state`, which may be that of another player.
 */
export function showLoginExclusion() {
  const { state } = storedExclusion;
  if (state === undefined || state === "inDoubt") storedExclusion.set();
  show("excluded");
}

function show(state: ExclusionState = "excluded"): Disposer {
  const { title, text } = describeExclusion(state);
  return showAlert(title, { subtitle: text });
}
