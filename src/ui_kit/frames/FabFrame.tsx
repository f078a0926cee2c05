import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useContext,
  useEffect,
  useId,
  useMemo,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";

/** Heights by footer id. */
type Footers = Readonly<Record<string, number>>;

interface Room {
  /** Padding at the end of scrollable content, so that the button doesn't cover it. */
  readonly height: number;
  readonly setFooters: Dispatch<SetStateAction<Footers>>;
}

const Context = createContext<Room>({ height: 0, setFooters: () => undefined });

interface Props {
  /** Renders the floating action button. Gets the height of the footers, to place it above them. */
  readonly button?: (footer: number) => ReactNode;
  readonly children: ReactNode;
}

/** A page with a floating action button. */
export function FabFrame({ button, children }: Props) {
  const [footers, setFooters] = useState<Footers>({});
  const height = button ? 80 : 0;
  const room = useMemo(() => ({ height, setFooters }), [height]);
  const footer = Object.values(footers).reduce((sum, one) => sum + one, 0);
  return (
    <Context value={room}>
      <View style={styles.page}>
        {children}
        {button?.(footer)}
      </View>
    </Context>
  );
}

/** The bottom padding for scrollable content that a floating action button may cover. */
export const useFabInset = (): number => useContext(Context).height;

/**
 * A fixed footer of a page; there can be several. The floating action button stays above it, except while
 * the footer's tab is hidden.
 */
export function FabAwareFooter({ children }: { readonly children: ReactNode }) {
  const { setFooters } = useContext(Context);
  const visibility = useViewVisibility();
  const id = useId();
  const height = useRef(0);
  useEffect(() => {
    const report = (room: number) => setFooters((all) => ({ ...all, [id]: room }));
    return visibility.whileShown(() => {
      report(height.current);
      return () => report(0);
    });
  }, [visibility, setFooters, id]);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        height.current = layout.height;
        if (visibility.isShown) setFooters((all) => ({ ...all, [id]: layout.height }));
      }}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
