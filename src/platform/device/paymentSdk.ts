/*
 * Passes calls to the payment SDK in the phone's own code and brings its calls back through one
 * event. Plug-in calls carry objects, so payloads are wrapped on the way out and the booleans
 * unwrapped on the way in.
 */
import { type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import type { PaymentSdkCall, PaymentSdkPort } from '../paymentSdk.ts';
import { listen } from './listen.ts';

interface PaymentSdkPlugin {
  isInitialised(): Promise<{ value: boolean }>;
  initiate(options: { payload: object }): Promise<void>;
  process(options: { payload: object }): Promise<void>;
  onBackPress(): Promise<{ value: boolean }>;
  addListener(event: 'call', listener: (call: PaymentSdkCall) => void): Promise<PluginListenerHandle>;
}

/**
 * The name has to match the one that the native plug-in is registered under, or its calls reject.
 */
const PaymentSdk = registerPlugin<PaymentSdkPlugin>('PaymentSdk');

export const paymentSdk: PaymentSdkPort = {
  isInitialised: async () => (await PaymentSdk.isInitialised()).value,
  initiate: (payload) => PaymentSdk.initiate({ payload }),
  process: (payload) => PaymentSdk.process({ payload }),
  onBackPress: async () => (await PaymentSdk.onBackPress()).value,
  onCall: (listener) => listen(PaymentSdk.addListener('call', listener)),
};
