import { readdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { version } from "../package.json";

// Run by `npm version`. Renames the built-in configuration, whose file name contains the app's version,
// and updates its import.
const folder = "assets/config";
const importer = "src/core/config/builtInConfig.ts";

const [old = ""] = readdirSync(folder);
const next = `config_${version}.json`;
renameSync(`${folder}/${old}`, `${folder}/${next}`);
writeFileSync(importer, readFileSync(importer, "utf8").replace(old, next));
