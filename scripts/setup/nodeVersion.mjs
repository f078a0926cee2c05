/**
 * Whether a Node.js version is in the range of "engines" in package.json. That lists a minimum for each
 * supported major version; everything newer is supported, too.
 */
export function isSupportedNode(version, range) {
  const [major, minor, patch] = numbersOf(version);
  const lowest = lowestVersions(range).map(numbersOf);
  const line = lowest.find((one) => one[0] === major);
  if (!line) return major > lowest[lowest.length - 1][0];
  return minor > line[1] || (minor === line[1] && patch >= line[2]);
}

/** "^20.19.4 || >=24.3.0" becomes ["20.19.4", "24.3.0"]. */
export function lowestVersions(range) {
  return range.match(/\d+\.\d+\.\d+/g);
}

function numbersOf(version) {
  return version.split(".").map((part) => Number.parseInt(part, 10));
}
