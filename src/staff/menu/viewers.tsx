import type { Provider } from '../../container/providers.ts';
import { stateProvider } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import { FTUEState } from '../../models/user.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import css from './tool.module.css';

const filter = (name: string) => stateProvider(name, () => '', { keepAlive: true, belongsTo: 'phone' });
const remoteConfigFilterProvider = filter('remoteConfigFilterProvider');
const ftueFilterProvider = filter('ftueFilterProvider');

export const RemoteConfigViewerPage = () => (
  <Values
    of={useProvider(remoteConfigServiceProvider).getAll()}
    filterProvider={remoteConfigFilterProvider}
  />
);

export const FtueStateViewerPage = () => (
  <Values
    of={FTUEState.write(useProvider(ftueStateNotifierProvider)) as Readonly<Record<string, unknown>>}
    filterProvider={ftueFilterProvider}
  />
);

interface ValuesProps {
  readonly of: Readonly<Record<string, unknown>>;
  readonly filterProvider: Provider<string, { state: string }>;
}

function Values({ of, filterProvider }: ValuesProps) {
  const typed = useProvider(filterProvider);
  const holder = useNotifier(filterProvider);
  return (
    <div className={css.tool}>
      <AppTextFormField
        hint="Filter"
        keyboard="search"
        value={typed}
        onChange={(text) => {
          holder.state = text;
        }}
      />
      {Object.entries(of)
        .filter(([key]) => key.includes(typed))
        .map(([key, value]) => (
          <p key={key} className={css.value}>
            <b>{key}</b>
            {String(value)}
          </p>
        ))}
    </div>
  );
}
