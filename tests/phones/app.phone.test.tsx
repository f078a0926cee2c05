import { setTimeout as pass } from "node:timers/promises";
import { beforeAll, expect, jest, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react-native/pure";
import { Linking } from "react-native";
import { App } from "@/app/App";
import { routes } from "@/app/routes";
import { closePage } from "@/core/navigation/closePage";
import { navigator, openPage } from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";
import type { World } from "../../sandbox/World";
import { pageExamples } from "./pageExamples";
import { answerAlert, shownPage, startApp } from "./startApp";

/** Pages that the start-up has shown already. */
const firstPages: readonly PageName[] = ["LoadPage", "MainNavigationPage"];

const pages = (Object.keys(routes) as PageName[]).filter((name) => !firstPages.includes(name));

/** Pages that close at once, because what they wait for was never started. */
const closingPages: readonly PageName[] = [
  "BurnOutSheet",
  "GeolocationVerificationPage",
  "QuickDudLoadingSheet",
];

/** Milliseconds for a page to load its data from the sandbox and render it. */
const moment = 100;

let world: World;

beforeAll(async () => {
  world = await startApp();
  await answerAlert("I agree");
});

test("a player logs in and picks a price", async () => {
  await fireEvent.press(await screen.findByText("Log in"));
  await fireEvent.changeText(await screen.findByLabelText("Email or username"), "demo");
  await fireEvent.changeText(await screen.findByLabelText("Password"), "demo");
  await fireEvent.press(screen.getAllByText("Log in").at(-1)!);
  await screen.findByText("250.50 €");
  // Without a picked price, the betslip's pages would close themselves.
  await fireEvent.press(screen.getAllByTestId("EventCoefficientView_OddText")[0]!);
});

test.each(pages)("%s opens and closes", async (name) => {
  const examples: Partial<Record<PageName, unknown>> = pageExamples(world);
  openPage(name, examples[name] as never);
  await routes[name]?.();
  await pass(moment);
  if (closingPages.includes(name)) await waitFor(() => expect(shownPage()).toBe(firstPages[1]));
  else expect(shownPage()).toBe(name);
  // Closes the page by its name, since some pages have no back button.
  closePage(name);
  await pass(0);
});

test("a remounted app opens its initial link once, without another start-up", async () => {
  const connections = world.connections.size;
  await cleanup();
  jest.mocked(Linking.getInitialURL).mockResolvedValue("dud://app/results/");
  await render(<App />);
  await waitFor(() => expect(shownPage()).toBe("ResultsMatchesPage"));
  expect([navigator.getRootState()?.routes.length, world.connections.size]).toEqual([
    2,
    connections,
  ]);
});
