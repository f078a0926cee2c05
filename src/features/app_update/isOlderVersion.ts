/** The first three numbers: "2.0" is 2.0.0. */
function readVersion(text: string): readonly number[] {
  if (!/^\d+(?:\.\d+)*$/.test(text.trim())) throw new Error(`"${text}" is no version.`);
  const [major = 0, minor = 0, patch = 0] = text.split(".").map(Number);
  return [major, minor, patch];
}

/** Fails where one of them is no version. */
export function isOlderVersion(version: string, than: string): boolean {
  const others = readVersion(than);
  const differences = readVersion(version).map((number, index) => number - (others[index] ?? 0));
  return (differences.find(Boolean) ?? 0) < 0;
}
