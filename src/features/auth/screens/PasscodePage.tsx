/*
 * Picks one of two components by the `flow` argument and hands it the page's `close`. An effect
 * watches the session and leaves for the root when there is no login, on the first render as well
 * as later.
 */
import { useEffect } from "react";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { RemovePasscode } from "../components/RemovePasscode";
import { SetUpPasscode } from "../components/SetUpPasscode";
import { UserSessionController } from "../UserSessionController";

/** Sets up a passcode, or removes it. */
export function PasscodePage({
  arguments: { flow, withBiometrics },
  close,
}: PageProps<"PasscodePage">) {
  const isLoggedIn = useController(UserSessionController, ({ isLoggedIn }) => isLoggedIn);
  useEffect(() => {
    if (!isLoggedIn) closeDrawerAndPopToRoot();
  }, [isLoggedIn]);

  // Any `flow` other than "remove" ends in the setup, the only branch that uses `withBiometrics`.
  if (flow === "remove") return <RemovePasscode onClose={close} />;
  return <SetUpPasscode withBiometrics={withBiometrics} onClose={close} />;
}
