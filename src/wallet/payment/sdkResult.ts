import type { SdkAnswer } from './paymentMachine.ts';

/** What the statuses of the payment SDK mean. For any other the server is asked. */
const answers: Readonly<Partial<Record<string, SdkAnswer>>> = {
  backpressed: 'canceled',
  authorization_failed: 'failed',
  authentication_failed: 'failed',
};

const KNOWN = ['pending_vbv', 'authorizing', 'user_aborted', 'api_failure', 'new'];

interface SdkResult {
  readonly says: SdkAnswer;
  readonly isError: boolean;
  /** False for a text that cannot be read and for a status that nobody has agreed on. */
  readonly isKnown: boolean;
  /** For the events that tell of it; what the SDK leaves out is one blank. */
  readonly status: string;
  readonly paymentInstrument: string;
  readonly paymentInstrumentGroup: string;
  readonly errorCode: string;
}

const asObject = (value: unknown): Readonly<Record<string, unknown>> => Object(value);
const asText = (value: unknown): string => (typeof value === 'string' ? value : ' ');

function parse(data: string): unknown {
  try {
    return JSON.parse(data);
  } catch {
    return {};
  }
}

export function readSdkResult(data: string): SdkResult {
  const result = asObject(parse(data));
  const payload = asObject(result.payload);
  const status = asText(payload.status);
  const isError = result.error === true;
  return {
    says: (isError && answers[status]) || 'ask',
    isError,
    isKnown: isError ? status in answers || KNOWN.includes(status) : status === 'charged',
    status,
    paymentInstrument: asText(payload.paymentInstrument),
    paymentInstrumentGroup: asText(payload.paymentInstrumentGroup),
    errorCode: asText(result.errorCode),
  };
}
