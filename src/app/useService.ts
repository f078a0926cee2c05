import { createContext, useContext } from "react";
import type { TypeOf } from "@/core/state/ControllerSource";
import { ServiceLocator } from "./ServiceLocator";

const Context = createContext(new ServiceLocator());

export const ServicesProvider = Context.Provider;

/** A service for the app's own pages. Features get theirs through controllers. */
export const useService = <T>(type: TypeOf<T>): T => useContext(Context).get(type);
