/*
 * Runs the project's checks: phone bundles, tests, types and style. Each is described by a script
 * and its options, and `runChecks` gets the whole list; the exit code is 0 only if none failed.
 * The test runs also write JSON reports into a folder of this run.
 */
import { mkdirSync } from "node:fs";
import { expo, testedExpo } from "./app/expo";
import type { Check } from "./checks/Check";
import { runChecks } from "./checks/runChecks";
import { exitOnSignals, removeAtEnd } from "./processes";

/**
 * The process id keeps runs apart that happen at the same time.
 */
const folder = `build/test-${process.pid}`;

function tests(name: string, ...projects: string[]): Check {
  const report = `${folder}/${name}.json`;
  const selection = projects.flatMap((project) => ["--project", project]);
  // The dots go to the output and the JSON to the report, as the output file is set for that
  // reporter alone.
  const reporters = ["--reporter=dot", "--reporter=json", `--outputFile.json=${report}`];
  return {
    name,
    script: "node_modules/vitest/vitest.mjs",
    options: ["run", ...selection, ...reporters],
    report,
  };
}

/**
 * Tests of the app and its device modules in Node.js, with the code of one platform: "android" or "ios".
 */
function phone(name: string): Check {
  const report = `${folder}/${name}.json`;
  // The name of the check is also that of the Jest project.
  const config = ["--config", "tests/phones/jest.config.js", "--selectProjects", name];
  return {
    name,
    script: "node_modules/jest/bin/jest.js",
    options: [...config, "--maxWorkers=2", "--json", `--outputFile=${report}`],
    report,
  };
}

// Slowest first, so that no core is idle at the end.
const checks: readonly Check[] = [
  {
    name: "phone bundles",
    script: expo,
    options: [
      ...["export", "--platform", "android", "--platform", "ios"],
      ...["--no-bytecode", "--no-minify", "--output-dir", `${folder}/phones`],
    ],
    settings: testedExpo,
  },
  tests("journeys", "journeys"),
  phone("android"),
  phone("ios"),
  tests("tests", "app", "frame", "tools"),
  { name: "types", script: "node_modules/typescript/bin/tsc", options: ["--noEmit"] },
  {
    name: "format and lint",
    script: "node_modules/@biomejs/biome/bin/biome",
    options: ["check", "--error-on-warnings"],
  },
];

exitOnSignals(1);
mkdirSync(folder, { recursive: true });
removeAtEnd(folder);
runChecks(checks).then((failed) => {
  process.exitCode = failed === 0 ? 0 : 1;
});
