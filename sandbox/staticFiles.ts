import { readFile, realpath } from "node:fs/promises";
import { extname, join, sep } from "node:path";

const types: { readonly [extension: string]: string | undefined } = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".ttf": "font/ttf",
  ".wasm": "application/wasm",
  ".webp": "image/webp",
  ".woff2": "font/woff2",
};

export interface StaticFile {
  readonly type: string;
  readonly content: Buffer;
  /** Whether browsers may cache the file forever: its name has a hash of its content. */
  readonly isLasting: boolean;
}

const nameWithHash = /[-.][0-9a-f]{32}\.\w+$/;

/**
 * Returns a file of the built web app. Paths without a file are pages of the app, and return index.html.
 */
export async function readStaticFile(folder: string, url: string): Promise<StaticFile | undefined> {
  const path = readPath(url);
  if (path === undefined) return undefined;
  const isPage = extname(path) === "";
  return (
    (await readInside(folder, path)) ?? (isPage ? readInside(folder, "index.html") : undefined)
  );
}

function readPath(url: string): string | undefined {
  try {
    return decodeURIComponent(url.split("?")[0]!);
  } catch {
    return undefined;
  }
}

async function readInside(folder: string, path: string): Promise<StaticFile | undefined> {
  try {
    const root = await realpath(folder);
    // The resolved path, so that neither ".." nor a symbolic link leads out of the folder.
    const file = await realpath(join(root, path));
    if (!file.startsWith(root + sep)) return undefined;
    const type = types[extname(file)] ?? "application/octet-stream";
    return { type, content: await readFile(file), isLasting: nameWithHash.test(file) };
  } catch {
    return undefined;
  }
}
