import type { ReactNode } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";
import { LoginNotice } from "./LoginNotice";

/** Shows its children to players only. Guests are asked to log in. */
export function PlayersOnly({ children }: { readonly children: ReactNode }) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return isLoggedIn ? children : <LoginNotice />;
}
