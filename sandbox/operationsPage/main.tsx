import { createRoot } from 'react-dom/client';
import { override } from '../../src/container/container.ts';
import { ContainerScope } from '../../src/container/react.ts';
import { platformProvider } from '../../src/platform/platform.ts';
import { platform } from '../../src/platform/sandbox/platform.ts';
import { deviceIdProvider } from '../../src/services/config/appInfo.ts';
import { createAppContainer } from '../../src/services/session/appContainer.ts';
import { homeAnswer, timeOfReading } from './homeAnswer.ts';
import { OperationsPage } from './OperationsPage.tsx';

if (!('Temporal' in globalThis)) await import('../../src/value/temporal.ts');

// For the benchmark.
Object.assign(window, { homeAnswer, timeOfReading });

// A client of its own: the app beside it keeps its session.
const container = createAppContainer([
  override(platformProvider, platform),
  override(deviceIdProvider, 'operations-page'),
]);
createRoot(document.getElementById('root')!).render(
  <ContainerScope container={container}>
    <OperationsPage />
  </ContainerScope>,
);
