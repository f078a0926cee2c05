import { Rive, RuntimeLoader } from "@rive-app/canvas";
import runtime from "@rive-app/canvas/rive.wasm";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { RivePlayerProps } from "./RivePlayerProps";
import { readBundledFile } from "./readBundledFile";

let start: Promise<unknown> | undefined;

/** A WebAssembly module without content. */
const emptyModule = Uint8Array.of(0, 97, 115, 109, 1, 0, 0, 0);

async function load() {
  // Fails where the browser or the site's security policy doesn't allow any, before 2 MB are loaded.
  await WebAssembly.compile(emptyModule);
  const { buffer } = await readBundledFile(runtime);
  // Without these, the library would ask its vendor's hosts.
  RuntimeLoader.setWasmBinary(buffer);
  RuntimeLoader.setWasmFallbackUrl(null);
  await RuntimeLoader.awaitInstance();
}

/** Has to be done before the first animation. */
export function startRive(): Promise<unknown> {
  start ??= load().catch((error) => {
    start = undefined;
    throw error;
  });
  return start;
}

/** Plays the file's first animation, while it's in sight. Fills its parent. */
export function RivePlayer({ file, isPaused, onShown }: RivePlayerProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [player, setPlayer] = useState<Rive>();
  const [isInView, setInView] = useState(false);
  const showShown = useEffectEvent(onShown);

  useEffect(() => {
    if (!canvas.current) return;
    const { clientWidth, clientHeight } = canvas.current;
    canvas.current.width = clientWidth * devicePixelRatio;
    canvas.current.height = clientHeight * devicePixelRatio;
    const rive = new Rive({
      buffer: file,
      canvas: canvas.current,
      enableRiveAssetCDN: false,
      shouldDisableRiveListeners: true,
      onLoad: () => showShown(),
    });
    setPlayer(rive);
    const observer = new IntersectionObserver(([place]) => setInView(place!.isIntersecting));
    observer.observe(canvas.current);
    return () => {
      observer.disconnect();
      rive.cleanup();
    };
  }, [file]);

  useEffect(() => {
    if (isInView && !isPaused) player?.play();
    else player?.pause();
  }, [player, isInView, isPaused]);
  return <canvas ref={canvas} style={whole} />;
}

const whole = { position: "absolute", inset: 0, width: "100%", height: "100%" } as const;
