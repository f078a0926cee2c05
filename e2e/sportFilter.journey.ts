import { button, tab, text } from "./support/find";
import { journey } from "./support/journey";

journey("only games with a stream, and all of them again", async ({ page, world }) => {
  const live = [...world.sport.games].filter(({ isLive }) => isLive);
  const withVideo = live.filter(({ item }) => item.fields.video_provider);
  const count = (games: typeof live, sportId: number) =>
    games.filter(({ sport }) => sport.id === sportId).length;
  const [sport] = withVideo.map(({ sport }) => sport);
  if (!sport) throw new Error("No live game has a stream");
  const tabWith = (games: typeof live) =>
    tab(page, new RegExp(`(?:^|\\D)${count(games, sport.id)}\\D*$`, "s")).waitFor();
  await tabWith(live);
  await button(page, "Filter").click();
  await page.getByRole("checkbox", { name: "With video" }).click();
  await button(page, "Show games").click();
  await tabWith(withVideo);
});

journey("from a competition to its neighbour", async ({ page }) => {
  await tab(page, "Sport").click();
  await button(page, /^Northern Isles/).click();
  await button(page, /^Coastal League/).click();
  await page.getByRole("link", { name: /Northern Isles/ }).click();
  await button(page, /^Lantern Cup/).click();
  await text(page, "Lantern Cup").waitFor();
  await button(page, /^X /).waitFor();
});
