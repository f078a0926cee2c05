import { CasinoLobbyView } from "../lobby/components/CasinoLobbyView";

/** The slots, where they have a main tab of their own. */
export const SlotsPage = () => <CasinoLobbyView lobby="slots" />;
