/*
 * Renders `LiveAndUpcoming` in its "sport" mode and adds nothing else.
 */
import { LiveAndUpcoming } from "../components/LiveAndUpcoming";

export const SportPage = () => <LiveAndUpcoming mode="sport" />;
