import { Rive, RuntimeLoader } from "@rive-app/canvas-lite";
import runtime from "@rive-app/canvas-lite/rive.wasm";
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from "react";
import type { RivePlayerProps } from "./RivePlayerProps";
import { readBundledFile } from "./readBundledFile";

let start: Promise<unknown> | undefined;

/** A WebAssembly module without content. */
const emptyModule = Uint8Array.of(0, 97, 115, 109, 1, 0, 0, 0);

async function load() {
  // Fails where the browser or the site's security policy doesn't allow any, before the runtime is loaded.
  await WebAssembly.compile(emptyModule);
  // Without this and its binary, the library would ask its vendor's hosts. Where a build leaves the
  // library out, this line fails.
  RuntimeLoader.setWasmFallbackUrl(null);
  const { buffer } = await readBundledFile(runtime);
  RuntimeLoader.setWasmBinary(buffer);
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
export function RivePlayer({ file, onShown, onFailed }: RivePlayerProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [player, setPlayer] = useState<Rive>();
  const [isInView, setInView] = useState(false);
  const showShown = useEffectEvent(onShown);
  const showFailed = useEffectEvent(onFailed);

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
      onLoadError: ({ data }) => showFailed(`${data}`),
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
    if (isInView) player?.play();
    else player?.pause();
  }, [player, isInView]);
  return <canvas ref={canvas} style={whole} />;
}

// When the window's height changes, the picture keeps its proportions.
const whole: CSSProperties = {
  ...{ position: "absolute", inset: 0, width: "100%", height: "100%" },
  objectFit: "contain",
};
