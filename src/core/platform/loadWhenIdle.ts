import { whenIdle } from "./whenIdle";

/** Loads a library with its first use, but not while the phone has more urgent things to do. */
export function loadWhenIdle<Library>(load: () => Promise<Library>): () => Promise<Library> {
  let loading: Promise<Library> | undefined;
  return () => {
    loading ??= whenIdle().then(load);
    return loading;
  };
}
