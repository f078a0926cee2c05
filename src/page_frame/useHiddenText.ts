import { useController } from "@/core/state/useController";
import { IncognitoController } from "./IncognitoController";

/** Hides what a text says of the player, where they want it so. */
export function useHiddenText(): (text: string) => string {
  const isIncognito = useController(IncognitoController, (it) => it.isIncognito);
  return (text) => (isIncognito ? "***" : text);
}
