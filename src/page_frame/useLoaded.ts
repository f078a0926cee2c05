import { type ComponentType, useEffect, useState } from "react";

const loadedParts = new WeakMap<object, unknown>();

/** Fetches a part of the app, so that it can be drawn at once. */
export async function loadAhead(loader?: () => Promise<unknown>) {
  if (loader && !loadedParts.has(loader)) loadedParts.set(loader, await loader());
}

/**
 * The part as soon as it can be drawn, nothing until then. One that can't be fetched fails when it's
 * drawn, and is fetched again for whoever draws it next: React's `lazy` would keep the failure. And
 * `Suspense` would hold the part back for 300 ms after its place was drawn empty.
 */
export function useLoaded<Props>(
  loader?: () => Promise<ComponentType<Props>>,
): ComponentType<Props> | undefined {
  const [, setLoaded] = useState(false);
  const [failed, setFailed] = useState<ComponentType<Props>>();
  const part = loader && (loadedParts.get(loader) as ComponentType<Props> | undefined);

  useEffect(() => {
    if (!loader || part) return;
    const fail = (error: unknown) => () => {
      throw error;
    };
    loadAhead(loader).then(
      () => setLoaded(true),
      (error) => setFailed(() => fail(error)),
    );
  }, [loader, part]);

  return part ?? failed;
}
