/*
 * Visits the web pages that the app shows in iframes: help, a text by editors, games, and a page
 * that tries forbidden things. Each journey first prepares the sandbox or the browser's network,
 * then opens the page and acts inside the frame. The checks look at both sides, at what the frame
 * shows and at what the app around it does.
 */
import { expect, vi } from "vitest";
import { webPage } from "../sandbox/webPage";
import { exitSentinelUrl } from "../src/core/links/gameSentinels";
import { depositInGame } from "./support/depositInGame";
import { button, text } from "./support/find";
import { journey } from "./support/journey";
import { logIn } from "./support/logIn";
import { timeout } from "./support/openApp";
import { restart } from "./support/restart";

journey("help that fails at first, and a link in it", async ({ page, world }) => {
  // On this site, help is a web page instead of an information page.
  world.settings.site.change({ cms: { pages: { support: new URL("/help", page.url()).href } } });
  // The app has already started with the old settings, so it has to load them again.
  await restart(page);
  world.faults.add({ kind: "break", path: "/help" });
  await button(page, "Menu").click();
  await text(page, "Help").click();
  await text(page, "This page didn't load").waitFor();
  // Has to come before the next tap, or the second try would break like the first.
  world.faults.clear();
  await button(page, "Try again").click();

  const site = page.frameLocator("iframe");
  await site.getByRole("link", { name: "Safer gambling" }).click();
  await site.getByRole("heading", { name: "Safer gambling" }).waitFor();
  // A single step leaves help, although a link was followed inside the frame.
  await button(page, "Back").click();
  await button(page, "Menu").waitFor();
});

journey("a text of editors who leave out the host", async ({ page, openPage }) => {
  // None of the three addresses names a host. The paragraph of 2000px pushes the anchor's target
  // out of view, so reaching it takes scrolling.
  const content = `<p><a href="#end">To the end</a></p><img src="/pictures/1.png" alt="">
<p style="height: 2000px"></p><p id="end"><a href="/information/about-us">About us</a></p>`;
  await page.route("**/contents/own-text?*", (route) =>
    route.fulfill({ json: { data: { content } } }),
  );
  const picture = page.waitForRequest(/^http:\/\/www\.[^/]+\/pictures\/1\.png$/);
  await openPage("InformationPage", { slug: "own-text", title: "Own text" });
  await picture;
  const frame = page.frameLocator("iframe");
  await frame.getByText("To the end").click();
  const scrolled = () => frame.locator("html").evaluate(({ scrollTop }) => scrollTop);
  // Scrolling takes a moment, so the position is read again until it's above 0 or the time is up.
  await vi.waitFor(async () => expect(await scrolled()).toBeGreaterThan(0), timeout);
  await frame.getByText("About us").click();
  await page.frameLocator("iframe").last().getByText("Port Emberwick").waitFor();
});

journey("a game asks for a deposit and goes on", async ({ page, world, openPage }) => {
  await openPage("MiniGamePage", { game: "wheel" });
  const game = page.frameLocator("iframe");
  await game.getByText("For fun").waitFor();
  // After the login the game starts again, since it needs the player's balance, too.
  await depositInGame({ page, world }, async () => {
    await text(page, "Log in first").waitFor();
    await button(page, "Log in").click();
    await logIn(page);
  });
  await game.getByRole("button", { name: "Spin" }).click();
  // The pattern skips 300.50, so only a balance that the spin has changed ends the wait.
  await game.getByText(/Your money: (?!300\.50)/).waitFor();
});

journey("a game ends where the casino told it to", async ({ page, openPage }) => {
  const site = page.url().replace("//", "//games.");
  const url = `${site}LaunchGame?exitURL=${exitSentinelUrl}`;
  await openPage("AppWebPage", { title: "Three of a Kind", url });
  await page.frameLocator("iframe").getByText("Leave the game").click();
  await button(page, "Menu").waitFor();
});

journey("a page that tries what it mustn't", async ({ page, world, errors, openPage }) => {
  const { origin, host } = new URL(page.url());
  // The subdomain makes this another origin than the app's own.
  const site = `http://games.${host}`;
  // A trusted page links to the malicious one, which must not inherit the trust.
  world.route("GET", "/links", () => webPage("Links", `<a href="${site}/tries">Go on</a>`));
  await openPage("LoginPage");
  await logIn(page);
  await button(page, "Menu").waitFor();
  await openPage("AppWebPage", { title: "Links", url: `${origin}/links` });
  const frame = page.frameLocator("iframe");
  await frame.getByText("Go on").waitFor();
  const readStorage = () => page.evaluate(() => JSON.stringify({ ...localStorage }));
  const stored = await readStorage();

  // Collects whatever gets through. The listeners are in place before the link is tapped, so that
  // nothing early is missed.
  const successes: string[] = [];
  page.on("popup", (window) => successes.push(`opened ${window.url()}`));
  page.on("dialog", (dialog) => successes.push(`asked ${dialog.message()}`));
  page.on("download", (file) => successes.push(`saved ${file.suggestedFilename()}`));
  page.on("framenavigated", (frame) => {
    // Blank frames, the page with the tries and the app's own start address are expected; any
    // other address counts as a success of the page.
    const isExpected = /^about:|\/tries$/.test(frame.url()) || frame.url() === `${origin}/`;
    if (!isExpected) successes.push(`went to ${frame.url()}`);
  });
  await frame.getByText("Go on").click();
  await frame.getByText("0 of 26 tries succeeded").waitFor();
  // One step back leads to the menu: no other page was opened.
  await button(page, "Back").click();
  await button(page, "Menu").waitFor();
  expect(successes).toEqual([]);
  expect(await readStorage()).toBe(stored);

  // Ignores the browser's errors about what it has blocked.
  const own = errors.filter((error) => !error.includes(site));
  // Empties and refills the same array, since a new one would be known only here and not to
  // whoever passed `errors` in.
  errors.splice(0, errors.length, ...own);
});
