/**
 * Stops something that was started: a subscription, a timer, a request. Calling it again does nothing.
 */
export type Disposer = () => void;
