/*
 * Keeps the player's choices on this phone as one record, in memory as the notifier's state and in
 * the preferences under a single key. The state is built from the stored record, each update
 * writes it back, and a reset removes it.
 */
import { Notifier } from '../container/notifier.ts';
import { notifierProvider } from '../container/providers.ts';
import { enumeration, type MemberOf } from '../models/kit/enumeration.ts';
import { flag, keyed, maybe, or, real } from '../models/kit/kinds.ts';
import { type RecordOf, record } from '../models/kit/record.ts';
import { copy } from '../value/value.ts';
import { preferencesServiceProvider } from './preferences.ts';
import { readStoredRecord, storeRecord } from './storedRecord.ts';

export const DynamicWidgetType = enumeration('DynamicWidgetType', { enhanced: 'enhanced', lite: 'lite' });
export type DynamicWidgetType = MemberOf<typeof DynamicWidgetType>;

/** What the player has chosen on this phone. */
export const PlayerSettings = record('PlayerSettings', () => ({
  sfxVolume: or(real, 0.1),
  musicVolume: or(real, 0.4),
  hapticFeedback: or(flag, true),
  dynamicWidgetType: keyed('dynamicWidgetTypeV1', maybe(DynamicWidgetType)),
  showGroupPreferences: or(flag, false),
}));
export type PlayerSettings = RecordOf<typeof PlayerSettings>;

/** Phones have them stored under this name. */
const KEY = 'app_config';

class PlayerSettingsNotifier extends Notifier<PlayerSettings> {
  build(): PlayerSettings {
    // With nothing stored, the empty record takes the defaults of its fields, such as 0.1 for
    // `sfxVolume`.
    return readStoredRecord(this.ref, KEY, PlayerSettings) ?? PlayerSettings({});
  }

  /**
   * Takes only the fields that change. The whole new state is stored, not just the changes, so the
   * other choices stay in the record.
   */
  update(changes: Partial<PlayerSettings>): void {
    this.state = copy(this.state, changes);
    storeRecord(this.ref, KEY, PlayerSettings, this.state);
  }

  /**
   * The defaults show at once, before the stored record is gone. A failed removal rejects to the
   * caller.
   */
  async reset(): Promise<void> {
    this.state = PlayerSettings({});
    await this.ref.read(preferencesServiceProvider).remove(KEY);
  }
}

export const playerSettingsProvider = notifierProvider('playerSettingsProvider', PlayerSettingsNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});
