import { CasinoLobbyView } from "../lobby/components/CasinoLobbyView";

/** The live tables, where they have a main tab of their own. */
export const LiveCasinoPage = () => <CasinoLobbyView lobby="live" />;
