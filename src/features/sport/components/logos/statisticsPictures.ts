import { buildSettings } from "@/core/config/buildSettings";
import { log } from "@/core/diagnostics/log";
import { isEmptyPicture } from "./picturePaths";

/** In bytes. Smaller pictures aren't cached, since they load fast. */
const maxUnkept = 3200;
const maxKept = 100;

const kept = new Map<string, string>();
const loading = new Map<string, Promise<string | undefined>>();

/** Pictures of teams and competitions by path, as data URIs. */
export const statisticsPictures = {
  /** From the cache. */
  find: (path: string): string | undefined => kept.get(path),

  /** Resolves with `undefined` if the service has no picture or can't be reached. */
  load(path: string): Promise<string | undefined> {
    const load = loading.get(path) ?? fetchPicture(path).finally(() => loading.delete(path));
    loading.set(path, load);
    return load;
  },
};

async function fetchPicture(path: string): Promise<string | undefined> {
  const host = buildSettings.statisticsImageHost;
  if (!host) return undefined;
  try {
    const response = await fetch(host + path);
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    const body = await response.blob();
    if (isEmptyPicture(path, body.size)) return undefined;
    const picture = await readAsDataUrl(body);
    if (body.size > maxUnkept) keep(path, picture);
    return picture;
  } catch (error) {
    log("Sport", `Failed to load image: ${error}`);
    return undefined;
  }
}

function keep(path: string, picture: string) {
  const [oldest] = kept.keys();
  if (kept.size >= maxKept && oldest !== undefined) kept.delete(oldest);
  kept.set(path, picture);
}

const readAsDataUrl = (body: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(body);
  });
