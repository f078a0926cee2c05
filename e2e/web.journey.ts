import { button, text } from "./support/find";
import { journey } from "./support/journey";

journey("help that fails at first, and a link in it", async ({ page, world }) => {
  world.faults.add({ kind: "break", path: "/help" });
  await button(page, "Menu").click();
  await text(page, "Help").click();
  await text(page, "This page didn't load").waitFor();
  world.faults.clear();
  await button(page, "Try again").click();

  const site = page.frameLocator("iframe");
  await site.getByRole("link", { name: "Safer gambling" }).click();
  await site.getByRole("heading", { name: "Safer gambling" }).waitFor();
  await button(page, "Back").click();
  await button(page, "Menu").waitFor();
});
