import type { ReactNode } from "react";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "../UserSessionController";
import { LoginNotice } from "./LoginNotice";

/** What guests can't do: they're asked to log in in its place. */
export function PlayersOnly({ children }: { readonly children: ReactNode }) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return isLoggedIn ? children : <LoginNotice />;
}
