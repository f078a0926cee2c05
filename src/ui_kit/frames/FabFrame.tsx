import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useContext,
  useEffect,
  useId,
  useMemo,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";

/** Heights by the ids of the footers. */
type Footers = Readonly<Record<string, number>>;

interface Room {
  /** So much later ends what scrolls: nothing stays covered. */
  readonly height: number;
  readonly setFooters: Dispatch<SetStateAction<Footers>>;
}

const Context = createContext<Room>({ height: 0, setFooters: () => undefined });

interface Props {
  /** A round button at the page's end, given the height of the footers above which it stands. */
  readonly button?: (footer: number) => ReactNode;
  readonly children: ReactNode;
}

/** A page with a button that floats over it. */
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

/** What to add at the end of whatever scrolls, for a button that may float over it. */
export const useFabInset = (): number => useContext(Context).height;

/** The foot of a page, or one of several, which stays where it is: the button floats above them. */
export function FabAwareFooter({ children }: { readonly children: ReactNode }) {
  const { setFooters } = useContext(Context);
  const id = useId();
  useEffect(() => () => setFooters((all) => ({ ...all, [id]: 0 })), [setFooters, id]);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) =>
        setFooters((all) => ({ ...all, [id]: layout.height }))
      }
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
