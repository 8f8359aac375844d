import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import { enumeration, type MemberOf } from '../../models/kit/enumeration.ts';
import { flag, keyed, maybe, or, real } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { copy } from '../../value/value.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';
import { readStoredRecord, storeRecord } from '../storage/storedRecord.ts';

export const DynamicWidgetType = enumeration('DynamicWidgetType', { enhanced: 'enhanced', lite: 'lite' });
export type DynamicWidgetType = MemberOf<typeof DynamicWidgetType>;

/** The user's settings of this device. */
export const AppConfigState = record('AppConfigState', () => ({
  sfxVolume: or(real, 0.1),
  musicVolume: or(real, 0.4),
  hapticFeedback: or(flag, true),
  dynamicWidgetType: keyed('dynamicWidgetTypeV1', maybe(DynamicWidgetType)),
  showGroupPreferences: or(flag, false),
}));
export type AppConfigState = RecordOf<typeof AppConfigState>;

const KEY = 'app_config';

class AppConfigNotifier extends Notifier<AppConfigState> {
  build(): AppConfigState {
    return readStoredRecord(this.ref, KEY, AppConfigState) ?? AppConfigState({});
  }

  update(changes: Partial<AppConfigState>): void {
    this.state = copy(this.state, changes);
    storeRecord(this.ref, KEY, AppConfigState, this.state);
  }

  async resetAppConfig(): Promise<void> {
    this.state = AppConfigState({});
    await this.ref.read(preferencesServiceProvider).remove(KEY);
  }
}

export const appConfigProvider = notifierProvider('appConfigProvider', AppConfigNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});
