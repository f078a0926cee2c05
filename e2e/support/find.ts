import type { Page } from "playwright-core";

/** The first of its kind that can be seen: pages below the open one are still there. */
const findRole = (role: "button" | "tab") => (page: Page, name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).first();

export const button = findRole("button");
export const tab = findRole("tab");

export const text = (page: Page, content: string | RegExp) =>
  page.getByText(content).filter({ visible: true }).first();
