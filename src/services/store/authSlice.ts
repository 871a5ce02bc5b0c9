import { createAction, createReducer } from '@reduxjs/toolkit';

// Part of the documented interface. Nothing here uses it yet. The sign-in pages keep their own state.

type Credentials = { phoneNumber: string; otp: string };

const initialState = {
  phoneNumber: '',
  otp: '',
  phoneNumberExist: null,
  validPhoneNumber: '' as '' | true,
  user: null as Credentials | null,
  error: '',
  loading: false,
};

export const authActions = {
  phoneNumberChanged: createAction<string>('phone_changed'),
  otpChanged: createAction<string>('otp_changed'),
  validateUserPhoneNumber: createAction('validate_user_phone_number', (given: { phoneNumber: string }) => ({
    payload: given.phoneNumber,
  })),
  loginUser: createAction('login_user_success', ({ phoneNumber, otp }: Credentials) => ({
    payload: { phoneNumber, otp },
  })),
};

export const authReducer = createReducer(initialState, (on) =>
  on
    .addCase(authActions.phoneNumberChanged, (state, { payload }) => ({ ...state, phoneNumber: payload }))
    .addCase(authActions.otpChanged, (state, { payload }) => ({ ...state, otp: payload }))
    .addCase('login_user', (state) => ({ ...state, loading: true, error: '' }))
    .addCase(authActions.loginUser, (_state, { payload }) => ({ ...initialState, user: payload }))
    .addCase('login_user_fail', (state) => ({
      ...state,
      error: 'Authentication Failed.',
      loading: false,
      password: '',
    }))
    .addCase(authActions.validateUserPhoneNumber, (state, { payload }) => ({
      ...state,
      phoneNumber: payload,
      validPhoneNumber: true,
    })),
);
