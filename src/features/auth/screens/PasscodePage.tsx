import { useEffect } from "react";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { RemovePasscode } from "../components/RemovePasscode";
import { SetUpPasscode } from "../components/SetUpPasscode";
import { UserSessionController } from "../UserSessionController";

/** Sets a passcode up, or takes it away. */
export function PasscodePage({
  arguments: { flow, withBiometrics },
  close,
}: PageProps<"PasscodePage">) {
  const isLoggedIn = useController(UserSessionController, ({ isLoggedIn }) => isLoggedIn);
  useEffect(() => {
    if (!isLoggedIn) closeDrawerAndPopToRoot();
  }, [isLoggedIn]);

  if (flow === "remove") return <RemovePasscode onClose={close} />;
  return <SetUpPasscode withBiometrics={withBiometrics} onClose={close} />;
}
