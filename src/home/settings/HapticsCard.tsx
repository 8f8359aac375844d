/*
 * Shows the setting for vibration and changes it. The card keeps no state of its own: the switch
 * shows the value in the app's configuration, and a tap writes there, which brings the new value
 * back through the provider.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { appConfigProvider } from '../../services/config/appConfig.ts';
import { Board } from '../../ui/boards/Board.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './HapticsCard.module.css';
import { OnOffSwitch } from './OnOffSwitch.tsx';

/** Turns vibration on taps on or off. */
export function HapticsCard() {
  const container = useContainer();
  const say = useText();
  const isOn = useProvider(appConfigProvider, ({ hapticFeedback }) => hapticFeedback);
  // Receives the side that was tapped, not a toggle, so it stores exactly what the player chose
  // and then tracks it as "On" or "Off".
  const change = (hapticFeedback: boolean) => {
    container.notifier(appConfigProvider).update({ hapticFeedback });
    const hapticBehaviour = hapticFeedback ? 'On' : 'Off';
    trackEvent(container, 'hapticFeedbackToggle', { hapticBehaviour });
  };
  return (
    <Board className={css.card}>
      <h2 className={text.head}>{say('settingsScreen.hapticFeedback')}</h2>
      <OnOffSwitch
        label={say.plain('settingsScreen.hapticFeedback')}
        value={isOn}
        onChange={change}
        className={css.switch}
      />
    </Board>
  );
}
