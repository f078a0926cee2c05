/*
 * Opens the assistant, the players' chat, the help and the support chat, and takes pictures of
 * them for guests and several players. Most chats are reached through openChat, which can log in
 * first; the talk itself happens inside an iframe. Site settings are changed before a restart, so
 * that the app starts with them. Short fixed pauses let movements and answers settle where no text
 * tells that they are done.
 */
import { button, tab, text } from "../support/find";
import { giveBets } from "../support/giveBets";
import { logIn, logOut } from "../support/logIn";
import type { OpenApp } from "../support/openApp";
import { restart } from "../support/restart";
import type { Scene } from "./Scene";

/**
 * The anchors make this match the full name, so a longer label that contains the words isn't
 * pressed by mistake.
 */
const menu = /^Ask somebody$/;
const support = /^Ask our support$/;

/** Opens one of the chats behind the floating button of a main tab. */
async function openChat({ page, openPage }: OpenApp, name: string, username?: string) {
  // Without a username, whoever is logged in stays so, and a guest stays a guest.
  if (username) {
    await openPage("LoginPage");
    await logIn(page, username);
    // The button tells that the login is through; going on earlier could open the chat as a guest.
    await button(page, "Deposit").waitFor();
  }
  // Goes to a main tab first, since the floating button must be there to be pressed.
  await tab(page, "Sport").click();
  await button(page, menu).click();
  await button(page, name).click();
}

export const chatScenes: Readonly<Record<string, Scene>> = {
  assistant: {
    async play(stage) {
      const { page, take } = stage;
      await openChat(stage, "Ask the betting assistant", "demo");
      const talk = page.frameLocator("iframe");
      await talk.getByLabel("Message").fill("Which games may have many goals?");
      await talk.getByLabel("Message").press("Enter");
      // Adds the first suggestion, and the later step adds the last one. With a single suggestion,
      // both would press the same button.
      await talk.getByText("Add to the betslip").first().press("Enter");
      await page.waitForTimeout(1500);
      await take("talk");
      await talk.getByText("Add to the betslip").last().press("Enter");
      await page.waitForTimeout(500);
      // Closes the chat before the betslip is opened, so that the picture shows what the talk has
      // put there.
      await button(page, "Close").click();
      await button(page, /^Betslip: /).click();
      await page.waitForTimeout(1000);
      await take("closed");
    },
  },
  players_chat: {
    async play(stage) {
      const { page, openPage, take } = stage;
      await openChat(stage, "Talk with other players");
      await text(page, "Players talk here").waitFor();
      await take("guest");
      await button(page, "Close").click();
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      // Needs no username, as the login above has already happened; passing one would open the
      // login page again.
      await openChat(stage, "Talk with other players");
      // Only describes where the button is. It is looked up when it is waited for and again when
      // it is clicked.
      const see = page.frameLocator("iframe").getByText("See this bet");
      await see.waitFor();
      await take("open");
      await see.click();
      await text(page, "Shared bet").waitFor();
      await page.waitForTimeout(500);
      await take("bet");
    },
  },
  players_chat_reading: {
    async play(stage) {
      const { page, take } = stage;
      await openChat(stage, "Talk with other players", "demo-history");
      await text(page, "You can read, but not write").waitFor();
      await take("alert");
      await button(page, "Just read").click();
      await page.frameLocator("iframe").getByText("See this bet").waitFor();
      await take("deposit");
      await button(page, "Close").click();
      // The first player has to be logged out before openChat logs in the second one.
      await logOut(page);
      await openChat(stage, "Talk with other players", "demo-empty");
      await page.frameLocator("iframe").getByText("See this bet").waitFor();
      await take("unverified");
    },
  },
  messenger: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ features: { dud_share_to_chat: { enabled: true } } });
      await restart(page);
      // Gives the bets before the login, so they exist by the time "My bets" is opened and there
      // is one to share.
      giveBets(world);
      await openPage("LoginPage");
      await logIn(page);
      await button(page, "Deposit").waitFor();
      await openPage("MyBetsPage");
      await button(page, "Share this bet").click();
      await text(page, "In the chat").click();
      await page.frameLocator("iframe").getByText("Write something about your bet").waitFor();
      await take("show_bet");
    },
  },
  help: {
    async play({ page, take }) {
      await button(page, "Menu").click();
      await text(page, "Help").click();
      const help = page.frameLocator("iframe");
      await help.getByText("When does my withdrawal arrive?").waitFor();
      await take("text");
      await help.getByText("ask us").click();
      // The help's link opens the chat in a further iframe, so the last one is taken. The locator
      // above expects a single iframe and would fail with two.
      await page.frameLocator("iframe").last().getByLabel("Message").waitFor();
      await page.waitForTimeout(1200);
      await take("chat");
    },
  },
  support_chat: {
    async play({ page, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      // The balance shows that the player's data has arrived, which a finished login form alone
      // wouldn't tell.
      await text(page, "250.50").waitFor();
      await tab(page, "Home").click();
      await button(page, menu).waitFor();
      await take("button");
      await button(page, menu).click();
      await page.waitForTimeout(300);
      await take("menu");
      await button(page, support).click();
      const talk = page.frameLocator("iframe");
      await talk.getByLabel("Message").fill("I can't log in on my tablet.");
      await talk.getByLabel("Message").press("Enter");
      await talk.getByText("Get a new password").waitFor();
      await page.waitForTimeout(1200);
      await take("talk");
    },
  },
  support_chat_silent: {
    async play({ page, world, openPage, take }) {
      world.settings.site.change({ support: { tidio_chat: { js_source_name: "silent.js" } } });
      await restart(page);
      await openPage("LoginPage");
      await take("login");
      await button(page, menu).click();
      await button(page, support).click();
      // Short enough to catch the chat while it is still loading. The wait for the error text
      // comes after this picture, or the loading state would be over.
      await page.waitForTimeout(300);
      await take("loading");
      await text(page, "The chat doesn't answer").waitFor();
      await take("error");
    },
  },
  chat_button: {
    async play({ page, openPage, take }) {
      await openPage("RegistrationPage", { prefilled: {} });
      await button(page, menu).waitFor();
      await take("registration");
      await button(page, "Back").click();
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50").waitFor();
      await tab(page, "Live").click();
      // Picks a price, so that the next picture has the floating button together with the slip.
      await button(page, /^X /).click();
      await page.waitForTimeout(600);
      await take("slip");
      await text(page, "Lindholm Athletic").click();
      await page.waitForTimeout(1000);
      await take("game");
      await openPage("WithdrawalPage");
      await page.waitForTimeout(1000);
      await take("withdrawal");
    },
  },
};
