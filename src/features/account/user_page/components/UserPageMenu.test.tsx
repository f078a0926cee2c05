/*
 * Renders the menu under different brands and site configs, then checks the visible rows, the
 * headers and the page that a tap opens. renderMenu has to write the config before it renders,
 * because the menu reads it while rendering. What it returns is a snapshot of titles and headers,
 * plus the view for unmounting.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { UserPageMenu } from "./UserPageMenu";

const on = { enabled: true };

function renderMenu(rows: JsonObject, cms: JsonObject = {}) {
  setSiteConfigJson({ options: { user_profile_settings: rows }, cms });
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  const view = renderWith([session], <UserPageMenu />);
  const titles = screen.queryAllByRole("button").map(({ textContent }) => textContent);
  return { titles, headers: screen.queryAllByRole("heading").length, view };
}

test("the site decides over the rows, the brand over two of them", () => {
  const both = { self_exclusion: on, time_out: on, limits: { enabled: false } };
  const exclusion = "USER.USER_PAGE.SELF_EXCLUSION.TITLE";
  const timeOut = "USER.USER_PAGE.TIME_OUT.TITLE";
  const bank = "LEFT_DRAWER.BANK_ACCOUNTS";
  // With both rows on, rivolo shows two rows of one group, so there is 1 header. gildorvan_nl
  // drops self-exclusion and adds bank accounts, which belong to another group, so there are 2.
  for (const [brand, rows, titles, headers] of [
    ["rivolo", {}, [], 0],
    ["rivolo", both, [exclusion, timeOut], 1],
    ["gildorvan_nl", {}, [bank], 1],
    ["gildorvan_nl", both, [bank, timeOut], 2],
  ] as const) {
    setCurrentFlavor(brand);
    const menu = renderMenu(rows);
    expect(menu).toMatchObject({ titles, headers });
    // Left mounted, this menu would add its buttons and headers to what the next pass finds on the
    // screen.
    menu.view.unmount();
  }
});

test.each([
  ["the editors' page", "https://site.example/care", "AppWebPage"],
  ["the app's own page", "", "SaferGamblingPage"],
])("safer gambling opens %s", (_, url, page) => {
  const { opened } = watchPages();
  renderMenu({ safer_gambling: on }, { pages: { safer_gambling: url } });
  // getByRole throws unless there is exactly one button, so the tap also proves that no other row
  // is shown.
  fireEvent.click(screen.getByRole("button"));
  expect(opened).toMatchObject([{ name: page }]);
});
