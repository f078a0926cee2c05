import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { watchKeyboard } from "@/core/platform/watchKeyboard";
import type { Disposer } from "@/core/state/Disposer";

interface Props {
  readonly children: ReactNode;
}

interface Frame {
  readonly dock: (content: ReactNode) => void;
  /** Shrinks the page to the room above the keyboard, until disposed. */
  readonly liftPage: () => Disposer;
}

const FrameContext = createContext<Frame>({
  dock: () => undefined,
  liftPage: () => () => undefined,
});
const IsLiftedContext = createContext(false);

/** Wraps every page, so that fields can dock content above the keyboard. */
export function KeyboardDockFrame({ children }: Props) {
  const view = useRef<View>(null);
  const [content, setContent] = useState<ReactNode>();
  const [covered, setCovered] = useState(0);
  const [lifters, setLifters] = useState(0);

  const isLifted = lifters > 0;

  const cover = useEffectEvent((next: number, moveAlong: () => void) => {
    if (next === covered) return;
    if (isLifted) moveAlong();
    setCovered(next);
  });
  useEffect(
    () =>
      watchKeyboard({
        onShown: (top, moveAlong) =>
          view.current?.measureInWindow((_x, y, _width, height) => {
            cover(Math.max(0, y + height - top), moveAlong);
          }),
        onHidden: (moveAlong) => cover(0, moveAlong),
      }),
    [],
  );

  const frame = useMemo<Frame>(
    () => ({
      dock: setContent,
      liftPage() {
        setLifters((count) => count + 1);
        return () => setLifters((count) => count - 1);
      },
    }),
    [],
  );
  return (
    <FrameContext value={frame}>
      <IsLiftedContext value={isLifted && covered > 0}>
        <View ref={view} style={[styles.frame, isLifted && { paddingBottom: covered }]}>
          {children}
          {content !== undefined && (
            <View style={!isLifted && [styles.dock, { bottom: covered }]}>{content}</View>
          )}
        </View>
      </IsLiftedContext>
    </FrameContext>
  );
}

/** Docks its content above the keyboard, across the whole page. */
export function KeyboardDock({ children }: Props) {
  const { dock } = useContext(FrameContext);
  useLayoutEffect(() => dock(children), [dock, children]);
  useLayoutEffect(() => () => dock(undefined), [dock]);
  return null;
}

/**
 * Shrinks the whole page to the room above the keyboard, for content that has to stay at its lower edge.
 * Returns whether the keyboard is open.
 */
export function usePageAboveKeyboard(): boolean {
  const { liftPage } = useContext(FrameContext);
  useLayoutEffect(() => liftPage(), [liftPage]);
  return useContext(IsLiftedContext);
}

const styles = StyleSheet.create({
  // Not `flex: 1`: some pages are only as high as their content.
  frame: { flexGrow: 1, flexShrink: 1 },
  dock: { position: "absolute", start: 0, end: 0 },
});
