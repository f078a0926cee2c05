import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { watchKeyboard } from "@/core/platform/watchKeyboard";

interface Props {
  readonly children: ReactNode;
}

const DockContext = createContext<(content: ReactNode) => void>(() => undefined);

/** The frame of every page: its fields can put something on top of the phone's keyboard. */
export function KeyboardDockFrame({ children }: Props) {
  const frame = useRef<View>(null);
  const [content, setContent] = useState<ReactNode>();
  const [bottom, setBottom] = useState(0);

  useEffect(
    () =>
      watchKeyboard({
        onShown: (top) =>
          frame.current?.measureInWindow((_x, y, _width, height) => {
            setBottom(Math.max(0, y + height - top));
          }),
        onHidden: () => setBottom(0),
      }),
    [],
  );

  return (
    <DockContext value={setContent}>
      <View ref={frame} style={styles.frame}>
        {children}
        {content !== undefined && <View style={[styles.dock, { bottom }]}>{content}</View>}
      </View>
    </DockContext>
  );
}

/** Its content stands on top of the keyboard, across the whole page. */
export function KeyboardDock({ children }: Props) {
  const dock = useContext(DockContext);
  useLayoutEffect(() => dock(children), [dock, children]);
  useLayoutEffect(() => () => dock(undefined), [dock]);
  return null;
}

const styles = StyleSheet.create({
  // Where a page is as high as its content, so is this.
  frame: { flexGrow: 1, flexShrink: 1 },
  dock: { position: "absolute", start: 0, end: 0 },
});
