import { createContext, useContext } from "react";
import type { TypeOf } from "@/core/state/ControllerSource";
import { ServiceLocator } from "./ServiceLocator";

const Context = createContext(new ServiceLocator());

export const ServicesProvider = Context.Provider;

/** Returns a service, for the pages in this folder. Features get their services through controllers. */
export const useService = <T>(type: TypeOf<T>): T => useContext(Context).get(type);
