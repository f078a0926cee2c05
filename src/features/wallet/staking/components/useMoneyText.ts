import { useController } from "@/core/state/useController";
import { IncognitoController } from "@/shell/IncognitoController";

/** Hides what the player has, where they want it so. */
export function useMoneyText(): (text: string) => string {
  const isIncognito = useController(IncognitoController, (it) => it.isIncognito);
  return (text) => (isIncognito ? "***" : text);
}
