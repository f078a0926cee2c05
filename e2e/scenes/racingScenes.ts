import { button, text } from "../support/find";
import { logIn } from "../support/logIn";
import type { Scene } from "./Scene";

export const racingScenes: Readonly<Record<string, Scene>> = {
  race_forecast: {
    async play({ page, world, openPage, take }) {
      await openPage("LoginPage");
      await logIn(page);
      await text(page, "250.50 €").waitFor();
      const race = [...world.sport.racecourse.races][0]!;
      race.withdraw(race.runners[2]!);
      await openPage("GamePage", { gameId: race.item.id });
      await page.getByRole("tab", { name: "Tricast" }).click();
      await take("empty");
      await button(page, "Harbour Light, 1st").click();
      await button(page, "Quiet Arithmetic, 2nd").click();
      await button(page, "Miss Lantern, 3rd").click();
      await take("tricast");
      await page.getByRole("tab", { name: "Forecast" }).click();
      for (const name of ["Harbour Light", "Quiet Arithmetic", "Miss Lantern"]) {
        await button(page, `${name}, Any`).click();
      }
      await button(page, "Enter stake").click();
      await page.getByLabel("Stake: Combination forecast").fill("2");
      await take("stake");
      race.withdraw(race.runners[3]!);
      world.push();
      await text(page, /doesn’t run any more/).waitFor();
      await take("withdrawn");
    },
  },
};
