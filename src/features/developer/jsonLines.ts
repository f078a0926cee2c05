/** One line of a message: a value by its name, or how many lie below it. */
export interface JsonLine {
  /** Tells it from all others. */
  readonly path: string;
  readonly depth: number;
  readonly name: string;
  readonly text: string;
  /** Undefined where nothing lies below it. */
  readonly isOpen?: boolean;
}

/** More than so many are folded up until somebody wants them. */
const maxOpen = 5;

/** The lines that show. `touched` holds the paths that somebody has unfolded or folded up. */
export function jsonLines(value: unknown, touched: ReadonlySet<string>): readonly JsonLine[] {
  const lines: JsonLine[] = [];
  const add = (inner: unknown, name: string, path: string, depth: number) => {
    const entries = entriesOf(inner);
    if (!entries?.length) {
      const text = entries ? JSON.stringify(inner) : String(inner);
      return void lines.push({ path, depth, name, text });
    }
    const isOpen = touched.has(path) !== entries.length <= maxOpen;
    lines.push({ path, depth, name, text: `${entries.length}`, isOpen });
    if (isOpen) for (const [key, item] of entries) add(item, key, `${path}/${key}`, depth + 1);
  };
  for (const [key, item] of entriesOf(value) ?? []) add(item, key, key, 0);
  return lines;
}

const entriesOf = (value: unknown) =>
  typeof value === "object" && value !== null ? Object.entries(value) : undefined;
