import { readFileSync } from "node:fs";

interface Report {
  testResults: {
    name: string;
    status: string;
    assertionResults: { fullName: string; status: string }[];
  }[];
}

/** Counts the tests of a report, and as one failure each file that couldn't even be loaded. */
export function readTestReport(path: string) {
  let files: Report["testResults"];
  try {
    files = (JSON.parse(readFileSync(path, "utf8")) as Report).testResults;
  } catch {
    return undefined;
  }
  const tests = files.flatMap((file) => file.assertionResults);
  return {
    passed: tests.filter((test) => test.status === "passed").length,
    failed: [
      ...tests.filter((test) => test.status === "failed").map((test) => test.fullName),
      ...files
        .filter((file) => file.status === "failed")
        .filter((file) => file.assertionResults.every((test) => test.status !== "failed"))
        .map((file) => file.name),
    ],
  };
}
