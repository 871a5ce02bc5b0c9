import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { logInfo } from '../log';
import { authActions, authReducer } from './authSlice';
import { type FilterState, filterActions, filterReducer, forgetAccount } from './filterSlice';

export type AppState = { auth: ReturnType<typeof authReducer>; filter: FilterState };

export const StoreActions = { ...authActions, ...filterActions };

/** Carries short-lived values between screens that are open together. Nothing in it survives a launch. */
export const store = initStore();

export function initStore() {
  return configureStore({
    reducer: {
      auth: (state: AppState['auth'] | undefined, action: UnknownAction) =>
        authReducer(action.type === forgetAccount().type ? undefined : state, action),
      filter: (state: FilterState | undefined, action: UnknownAction) => {
        // The type only: payloads hold phone numbers and one-time codes.
        if (!action.type.startsWith('@@')) logInfo(`action ${action.type}`);
        return filterReducer(state, action);
      },
    },
    middleware: (defaults) => defaults({ thunk: false, immutableCheck: false, serializableCheck: false }),
    devTools: false,
  });
}

/** Leaves no filter, coin or count for the next account on the phone. */
export function resetStore() {
  store.dispatch(forgetAccount());
}
