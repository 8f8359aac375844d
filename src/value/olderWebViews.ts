import './temporal.ts';

// Android 7 gets no web view after version 119.
URL.parse ??= (address, base) => {
  try {
    return new URL(address, base);
  } catch {
    return null;
  }
};
