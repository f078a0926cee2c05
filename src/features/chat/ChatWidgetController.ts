import { chatValues } from "@/core/brand/chatValues";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { topPage, watchRoutes } from "@/core/navigation/openPage";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { isRouteOpen, readTopRoute, untilPageFocused } from "@/core/navigation/untilPageFocused";
import { forgetFreshchat } from "@/core/platform/freshchat";
import { guardThirdPartyScreens } from "@/core/platform/guardThirdPartyScreens";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../auth/UserSessionController";
import { findOutsideSupport, hasSupport } from "./support/findOutsideSupport";
import { findWebChat } from "./support/findWebChat";

/** The chats: with support, with the betting assistant, and among players. */
export type ChatName = "support" | "assistant" | "players";

/** A full page that contains the support chat, such as the site's help. */
interface ChatContent {
  readonly html: string;
  readonly title: string;
}

/**
 * The chats that open over any page. Only one is open at a time; the others stay loaded. An open chat is
 * hidden while another page covers the one on which it was opened.
 */
export class ChatWidgetController extends ChangeNotifier {
  /** The open chat, even while it's hidden. */
  current?: ChatName;
  /** The open chat is hidden while the player looks at a page to which it has led. */
  isHeld = false;
  isMenuOpen = false;
  /** The chats whose web pages are loaded. */
  talks: readonly ChatName[] = [];
  /**
   * Counts logouts. Each one remounts the chats, so that the next player sees nothing of what was said.
   */
  departures = 0;
  content?: ChatContent;
  /** The floating button that was tapped last: on which page, and how far down the screen. */
  button = { place: "", top: Number.POSITIVE_INFINITY };

  /**
   * Changes with each opening and closing, so that an older `holdWhile` no longer shows the chat when it
   * ends.
   */
  private generation = 0;
  private onClose?: () => void;
  private page?: string;
  /**
   * The value of `mainTabs.choices` when the chat opened. It also changes if a link leads to the tab
   * that's open already: the chat then closes.
   */
  private choices = mainTabs.choices;
  /**
   * The last value of `topPage.visits`. It changes if a link leads to the page that's open already: the
   * chat then closes.
   */
  private visits = topPage.visits;

  constructor(private readonly session: Pick<UserSessionController, "follow" | "profile">) {
    super();
  }

  /** Whether a chat or the menu covers the page. */
  get coversPage(): boolean {
    return this.isMenuOpen || this.isVisible;
  }

  get isVisible(): boolean {
    return this.current !== undefined && !this.isHeld;
  }

  /** Whether help pages open in the support chat's panel. */
  get takesHelpPages(): boolean {
    return chatValues.fullPageSupportChat && findWebChat() !== undefined;
  }

  /** Whether this chat is visible. */
  showsTalk(name: ChatName): boolean {
    return this.isVisible && this.current === name;
  }

  start() {
    this.own(watchRoutes(() => this.followPages()));
    this.own(mainTabs.addListener(() => this.followPages()));
    // A login doesn't end a guest's conversation.
    this.own(this.session.follow({ onLogout: () => this.forget() }));
  }

  setButton(place: string, top: number) {
    this.button = { place, top };
  }

  openMenu() {
    // Also closes a chat that is hidden until its page is back on top.
    this.close();
    this.isMenuOpen = true;
    this.rememberPage();
    this.notify();
  }

  /** `onClose` runs once, however this chat closes. A later `open` replaces it. */
  open(name: ChatName, onClose?: () => void) {
    if (this.current !== name) this.close();
    const openOutside = name === "support" ? findOutsideSupport() : undefined;
    if (openOutside) {
      guardThirdPartyScreens();
      const { firstName, email } = this.session.profile.personal;
      openOutside({ name: firstName, email });
      onClose?.();
      return;
    }
    this.onClose = onClose;
    this.generation += 1;
    this.current = name;
    this.isHeld = false;
    this.isMenuOpen = false;
    this.rememberPage();
    this.prepare(name);
    this.notify();
  }

  /** Opens support from a link in a text, or the help page if this site has no support. */
  askSupport() {
    if (hasSupport()) this.open("support");
    else openHelpPage();
  }

  /** Preloads a chat's page. */
  prepare(name: ChatName) {
    if (this.talks.includes(name)) return;
    this.talks = [...this.talks, name];
    this.notify();
  }

  /**
   * Closes menu and chat. The next opening shows the same conversation, unless the brand wants a new
   * one.
   */
  close() {
    if (!this.current && !this.isMenuOpen) return;
    const { onClose, current } = this;
    if (chatValues.beginsChatsAnew) this.talks = this.talks.filter((name) => name !== current);
    this.onClose = undefined;
    this.generation += 1;
    this.current = undefined;
    this.isHeld = false;
    this.isMenuOpen = false;
    this.notify();
    onClose?.();
  }

  /** Hides the open chat until the work is done, unless it's closed or opened again meanwhile. */
  async holdWhile(work: Promise<unknown>) {
    if (!this.isVisible) return void (await work);
    this.generation += 1;
    const { generation } = this;
    this.isHeld = true;
    this.notify();
    try {
      await work;
    } finally {
      if (generation === this.generation) {
        this.isHeld = false;
        this.notify();
      }
    }
  }

  /** Shows the support chat within this help page. */
  setContent(html: string, title: string) {
    this.content = { html, title };
    this.notify();
  }

  private rememberPage() {
    this.page = readTopRoute();
    this.choices = mainTabs.choices;
    this.visits = topPage.visits;
  }

  private followPages() {
    if (!this.current && !this.isMenuOpen) return;
    const { page } = this;
    const isGone = page !== undefined && !isRouteOpen(page);
    const isCovered = page !== undefined && readTopRoute() !== page;
    const isPageWanted = !isCovered && this.visits !== topPage.visits;
    this.visits = topPage.visits;
    const isTabWanted = this.choices !== mainTabs.choices;
    if (isGone || isTabWanted || isPageWanted || (this.isMenuOpen && isCovered)) this.close();
    else if (isCovered && !this.isHeld) this.holdWhile(untilPageFocused(page));
  }

  private forget() {
    this.close();
    forgetFreshchat();
    this.talks = [];
    this.content = undefined;
    this.departures += 1;
    this.notify();
  }
}
