import type { Page } from "playwright-core";

/** Finds the first visible element: pages below the open one are still in the document. */
const findRole = (role: "button" | "tab") => (page: Page, name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).first();

export const button = findRole("button");
export const tab = findRole("tab");

/** Finds the button that opens a game, a race or a team: its label begins with the name. */
export const buttonOf = (page: Page, name: string) =>
  button(page, new RegExp(`^${name.replace(/[\\^$.*+?()[\]{}|]/g, "\\$&")}`));

export const text = (page: Page, content: string | RegExp) =>
  page.getByText(content).filter({ visible: true }).first();
