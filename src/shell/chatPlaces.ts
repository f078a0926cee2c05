import { siteConfig } from "@/core/config/siteConfig";
import type { RouteParams } from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";

/** The pages with a floating chat button, apart from the main tabs, and their names in analytics. */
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
  /** A help page: its button opens support only, and stands out. */
  readonly isHelp?: boolean;
}

/** The place that a page's chat button reports; `undefined` if the page has no such button. */
export function findChatPlace({ name, arguments: given }: RouteParams): ChatPlace | undefined {
  const { url, withSupport } = (given ?? {}) as { url?: string; withSupport?: boolean };
  const isHelp =
    (name === "InformationPage" && withSupport === true) ||
    (name === "AppWebPage" && url === siteConfig().cms.pages.support);
  if (isHelp) return { place: "help", isHelp };
  const place = places[name];
  return place === undefined ? undefined : { place };
}
