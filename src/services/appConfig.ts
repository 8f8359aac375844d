import { Notifier } from '../container/notifier.ts';
import { notifierProvider } from '../container/providers.ts';
import { type StateOf, state } from '../value/states.ts';

export type DynamicWidgetType = 'enhanced' | 'lite';

/** The user's settings of this device. */
export const AppConfigState = state('AppConfigState', {
  sfxVolume: 0.1,
  musicVolume: 0.4,
  hapticFeedback: true,
  dynamicWidgetType: undefined as DynamicWidgetType | undefined,
  showGroupPreferences: false,
});
export type AppConfigState = StateOf<typeof AppConfigState>;

class AppConfigNotifier extends Notifier<AppConfigState> {
  build(): AppConfigState {
    return AppConfigState();
  }

  update(changes: Partial<AppConfigState>): void {
    this.state = AppConfigState({ ...this.state, ...changes });
  }

  async resetAppConfig(): Promise<void> {
    this.state = AppConfigState();
  }
}

export const appConfigProvider = notifierProvider('appConfigProvider', AppConfigNotifier, {
  keepAlive: true,
});
