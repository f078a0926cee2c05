import { useController } from "@/core/state/useController";
import { IncognitoController } from "./IncognitoController";

/** Returns a function that masks a text about the player in incognito mode. */
export function useHiddenText(): (text: string) => string {
  const isIncognito = useController(IncognitoController, (it) => it.isIncognito);
  return (text) => (isIncognito ? "***" : text);
}
