import { siteConfig } from "@/core/config/siteConfig";
import type { RouteParams } from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";

/** Beside the main tabs, the pages on which players get stuck, by the names that the statistics know. */
const places: { readonly [Name in PageName]?: string } = {
  GamePage: "gameView",
  InformationPage: "help",
  LoginPage: "login_page",
  MyBetsPage: "my_bets_page",
  RegistrationPage: "registration_page",
  WithdrawalPage: "withdrawal",
};

interface ChatPlace {
  readonly place: string;
  /** The page is there for those who need help: its button leads to support alone, and stands out. */
  readonly isHelp?: boolean;
}

/** From which page somebody asks for help there; nothing where the page has no floating button. */
export function findChatPlace({ name, arguments: given }: RouteParams): ChatPlace | undefined {
  const { url, withSupport } = (given ?? {}) as { url?: string; withSupport?: boolean };
  const isHelp =
    (name === "InformationPage" && withSupport === true) ||
    (name === "AppWebPage" && url === siteConfig().cms.pages.support);
  if (isHelp) return { place: "help", isHelp };
  const place = places[name];
  return place === undefined ? undefined : { place };
}
