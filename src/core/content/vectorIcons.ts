/*
 * Turns JSON drawings from the content service into path strings with a width and height. The map
 * holds promises, not results, so callers that ask for a name while its request is running share
 * that request. Failures end in the log and as `undefined`, so callers need no `catch`.
 */
import { log } from "@/core/diagnostics/log";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "../parsing/isJsonObject";
import { resolveCmsImageUrl } from "./cmsImages";

/** A drawing in one colour. */
export interface VectorIcon {
  readonly paths: readonly string[];
  readonly width: number;
  readonly height: number;
}

const icons = new Map<string, Promise<VectorIcon | undefined>>();

/**
 * Loads an icon from the content service, once per name. `undefined` if it fails; a missing icon isn't
 * requested again.
 */
export function loadVectorIcon(name: string): Promise<VectorIcon | undefined> {
  const icon = icons.get(name) ?? fetchIcon(name);
  icons.set(name, icon);
  return icon;
}

async function fetchIcon(name: string): Promise<VectorIcon | undefined> {
  try {
    const url = resolveCmsImageUrl(`/svg/${encodeURIComponent(name)}.json`);
    return readVectorIcon((await httpGetJson(url)).data);
  } catch (error) {
    log("cms", `No icon "${name}": ${error}`);
    // After a 500, say, the next call tries again. An answer that is no icon throws a `TypeError`
    // instead and stays cached like a 404.
    if (error instanceof HttpError && error.status !== 404) icons.delete(name);
    return undefined;
  }
}

function readVectorIcon(raw: unknown): VectorIcon {
  const { paths, viewBox = "0 0 1024 1024" } = isJsonObject(raw) ? raw : {};
  // "0 0 24 32" gives width 24 and height 32. Text that isn't numeric gives NaN, which the negated
  // comparison below refuses too.
  const [width = 0, height = 0] = String(viewBox).split(" ").slice(2).map(Number);
  if (!Array.isArray(paths) || !(width > 0 && height > 0)) throw new TypeError("It is no icon.");
  return { paths: paths.filter((path) => typeof path === "string"), width, height };
}
