import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useContext,
  useEffect,
  useEffectEvent,
  useId,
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

interface Docked {
  readonly owner: string;
  readonly content?: ReactNode;
}

interface Frame {
  readonly setDocked: Dispatch<SetStateAction<Docked | undefined>>;
  /** Shrinks the page to the room above the keyboard, until disposed. */
  readonly liftPage: () => Disposer;
}

const FrameContext = createContext<Frame>({
  setDocked: () => undefined,
  liftPage: () => () => undefined,
});
const IsLiftedContext = createContext(false);

/** Wraps every page, so that fields can dock content above the keyboard. */
export function KeyboardDockFrame({ children }: Props) {
  const view = useRef<View>(null);
  const [docked, setDocked] = useState<Docked>();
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
      setDocked,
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
          {docked && (
            <View style={!isLifted && [styles.dock, { bottom: covered }]}>{docked.content}</View>
          )}
        </View>
      </IsLiftedContext>
    </FrameContext>
  );
}

/**
 * Docks its content above the keyboard, across the whole page. There's room for one: the last to mount
 * replaces the others.
 */
export function KeyboardDock({ children }: Props) {
  const { setDocked } = useContext(FrameContext);
  const owner = useId();
  useLayoutEffect(() => {
    setDocked({ owner });
    return () => setDocked((docked) => (docked?.owner === owner ? undefined : docked));
  }, [setDocked, owner]);
  useLayoutEffect(
    () => setDocked((docked) => (docked?.owner === owner ? { owner, content: children } : docked)),
    [setDocked, owner, children],
  );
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
