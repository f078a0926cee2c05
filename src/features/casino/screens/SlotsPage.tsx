import { CasinoLobbyView } from "../lobby/components/CasinoLobbyView";

/** The lobby of slots, for sites where it has its own main tab. */
export const SlotsPage = () => <CasinoLobbyView lobby="slots" />;
