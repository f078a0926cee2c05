/*
 * Reads the source files below this folder, finds the paths they import and reports those that
 * point to a folder later in the order. Files become folders through folderOf, and folders become
 * positions through placeOf, so that a comparison of two numbers decides. Packages such as "react"
 * don't match the pattern and are left out.
 */
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative, sep } from "node:path";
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

const src = import.meta.dirname;

/** Types, re-exports and dynamic imports, too. */
const importPaths = /\b(?:from|import|require)\s*\(?\s*["'`]((?:@|\.{1,2})\/[^"'`\n]+)["'`]/g;

/**
 * Features count one by one, other folders as a whole: features/web/routes.ts gives features/web,
 * core/links/isWebAddress.ts gives core.
 */
const folderOf = (path: string) =>
  path
    .split(sep)
    .slice(0, path.startsWith("features") ? 2 : 1)
    .join("/");

const placeOf = (folder: string) => {
  const place = order.indexOf(folder);
  // Without this, an unknown folder would have place -1 and could be imported from anywhere.
  if (place < 0) throw new Error(`${folder} has no place in the order of the folders yet.`);
  return place;
};

function findWrongImports(): string[] {
  // Tests and benchmarks may import from any folder.
  const files = readdirSync(src, { recursive: true, encoding: "utf8" }).filter(
    (file) => /\.tsx?$/.test(file) && !/\.(?:test|bench)\.tsx?$/.test(file),
  );
  return files.flatMap((file) =>
    [...readFileSync(join(src, file), "utf8").matchAll(importPaths)].flatMap(([, path = ""]) => {
      const target = path.startsWith("@/")
        ? join(path.slice(2))
        : relative(src, join(src, dirname(file), path));
      // For example, features/web has place 11: it may import features/auth at 6, but not
      // features/chat at 20.
      const [here, there] = [folderOf(file), folderOf(target)];
      // Targets outside src have no place and are let through before placeOf could throw. Equal
      // places are imports within one folder.
      const isAllowed = target.startsWith("..") || placeOf(there) <= placeOf(here);
      return isAllowed
        ? []
        : `${file} imports ${target}, but ${there} doesn't come before ${here}. Move what both need down, hand it in from src/app/, or open a page by its name.`;
    }),
  );
}

it("folders import only from those before them", () => {
  expect(findWrongImports()).toEqual([]);
});
