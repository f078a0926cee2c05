import { CasinoLobbyView } from "../lobby/components/CasinoLobbyView";

/** The lobby of the live casino, for sites where it has its own main tab. */
export const LiveCasinoPage = () => <CasinoLobbyView lobby="live" />;
