import { whenIdle } from "./whenIdle";

/** Imports a library on first use, once the JS thread is idle. */
export function loadWhenIdle<Library>(load: () => Promise<Library>): () => Promise<Library> {
  let loading: Promise<Library> | undefined;
  return () => {
    loading ??= whenIdle().then(load);
    return loading;
  };
}
