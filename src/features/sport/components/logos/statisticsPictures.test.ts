/*
 * Tests the loading and caching of pictures against a faked `fetch`. The cache belongs to the
 * module and outlives each test, so the tests use different paths wherever a kept picture would
 * change the result.
 */
import { afterEach, expect, test, vi } from "vitest";
import { statisticsPictures } from "./statisticsPictures";

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

/** The service answers with a picture of this size in bytes. */
function serve(size: number, status = 200) {
  // Without a host, loading gives up before it calls `fetch`.
  vi.stubEnv("EXPO_PUBLIC_STATISTICS_IMAGE_HOST", "https://pictures.example");
  const fetch = vi.fn(async () => new Response(new Uint8Array(size), { status }));
  vi.stubGlobal("fetch", fetch);
  return fetch;
}

// The sizes are those of the service's placeholders, which differ between shirts and emblems.
test.each([
  ["/images/sh/1/1-500.png", 6425],
  ["/images/e/b/0/7.png", 3200],
  ["/images/e/b/0/7.png", 2467],
])("%s with %i bytes is no picture", async (path, size) => {
  serve(size);
  expect(await statisticsPictures.load(path)).toBeUndefined();
});

test("a picture is requested once for all components, and cached", async () => {
  const fetch = serve(4000);
  const path = "/images/e/b/0/8.png";
  // The second call comes while the first is still loading and gets the same promise. With 4000
  // bytes, the picture is above the limit of 3200 and is kept.
  const [one, other] = await Promise.all([
    statisticsPictures.load(path),
    statisticsPictures.load(path),
  ]);
  expect(one).toMatch(/^data:/);
  expect(other).toBe(one);
  expect(statisticsPictures.find(path)).toBe(one);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test("the cache holds a hundred pictures, and drops the oldest", async () => {
  serve(4000);
  const paths = Array.from({ length: 101 }, (_, id) => `/images/c/b/0/${id}.png`);
  // One after another, so that the pictures enter the cache in the order of the paths. The 101st
  // finds it full and pushes out the first.
  for (const path of paths) await statisticsPictures.load(path);
  expect(paths.filter((path) => !statisticsPictures.find(path))).toEqual([paths[0]]);
});

test("a failure gives no picture, and the next call retries", async () => {
  vi.spyOn(console, "info").mockImplementation(() => undefined);
  const path = "/images/e/b/0/9.png";
  serve(4000, 500);
  expect(await statisticsPictures.load(path)).toBeUndefined();
  // The failed load has left neither a picture nor a pending promise behind, so this call reaches
  // the new `fetch`.
  serve(4000);
  expect(await statisticsPictures.load(path)).toMatch(/^data:/);
});
