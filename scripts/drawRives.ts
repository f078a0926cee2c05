// Animates the drawings of empty pages, and writes them to assets/rives/. After a change to them, their
// motions or key colours: node scripts/run.mjs scripts/drawRives.ts
import { mkdirSync, writeFileSync } from "node:fs";
import { type DrawingName, drawings } from "../src/ui_kit/drawings/drawings";
import { animate } from "./rives/animate";

const folder = "assets/rives";

mkdirSync(folder, { recursive: true });
for (const name of Object.keys(drawings) as DrawingName[]) {
  writeFileSync(`${folder}/${name}.riv`, animate(name));
}
