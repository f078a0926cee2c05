import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { expect, it } from "vitest";

/** From the ground up: a folder imports only from those before it. CONTRIBUTING.md says what each is. */
const order = [
  "core",
  "ui_kit",
  "page_frame",
  "features/content",
  "features/onboarding",
  "features/app_update",
  "features/auth",
  "features/balance",
  "features/verification",
  "features/responsible_gaming",
  "features/settings",
  "features/web",
  "features/notices",
  "features/developer",
  "features/stars",
  "features/casino",
  "features/quick_links",
  "features/rewards",
  "features/betslip",
  "features/my_bets",
  "features/chat",
  "features/sport",
  "features/racing",
  "features/results",
  "features/game_page",
  "features/wallet",
  "features/loyalty",
  "features/achievements",
  "features/account",
  "features/registration",
  "features/nft",
  "features/search",
  "features/favorites",
  "features/home",
  "shell",
  "app",
];

const source = import.meta.dirname;

/** `import … from`, `export … from`, `import("…")` with types and pages alike, and `import "…"`. */
const imports = /\b(?:from|import|require)\s*\(?\s*["']((?:@\/|\.{1,2}\/)[^"'\n]+)["']/g;

const folderOf = (path: string) =>
  path
    .split("/")
    .slice(0, path.startsWith("features/") ? 2 : 1)
    .join("/");

const isTest = /\.(?:test|bench)\.tsx?$/;

function* wrongImports() {
  for (const file of readdirSync(source, { recursive: true, encoding: "utf8" })) {
    if (!/\.tsx?$/.test(file) || isTest.test(file) || !file.includes("/")) continue;
    const here = folderOf(file);
    for (const [, written = ""] of readFileSync(join(source, file), "utf8").matchAll(imports)) {
      const path = written.startsWith("@/")
        ? written.slice(2)
        : relative(source, join(source, dirname(file), written));
      const there = folderOf(path);
      if (!order.includes(here) || !order.includes(there) || order.indexOf(there) > order.indexOf(here))
        yield `${file} imports ${path}, but ${there} doesn't come before ${here}.`;
    }
  }
}

it("folders import only from those before them", () => {
  expect(
    [...wrongImports()],
    "Move what both need down, hand it in from src/app/, or open a page by its name. A new folder gets its place in the list above.",
  ).toEqual([]);
});
