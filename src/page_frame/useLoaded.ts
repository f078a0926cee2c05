import { type ComponentType, useEffect, useState } from "react";

const loadedParts = new WeakMap<object, unknown>();

/** Loads the code of a part of the app, so that it can render at once. */
export async function loadAhead(loader?: () => Promise<unknown>) {
  if (loader && !loadedParts.has(loader)) loadedParts.set(loader, await loader());
}

/**
 * Returns the component once its code is loaded; `undefined` until then. If loading fails, it returns
 * one that throws when rendered, and the next mount tries again: React's `lazy` would keep the failure.
 * And `Suspense` would hold the component back for 300 ms after its fallback has shown.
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
