import { useText } from '../services/localization.ts';
import { HOME_TABS } from '../services/routes.ts';
import { markWords } from '../ui/markWords.tsx';
import { Picture } from '../ui/Picture.tsx';
import { TrackedTapArea } from '../ui/TrackedTapArea.tsx';
import { type HomeTabName, homeTabs } from './homeTabs.ts';
import css from './NavigationBar.module.css';

interface NavigationBarProps {
  readonly chosen: HomeTabName;
  readonly onChoose: (name: HomeTabName) => void;
}

export function NavigationBar({ chosen, onChoose }: NavigationBarProps) {
  const say = useText();
  return (
    <nav className={css.bar}>
      {HOME_TABS.map((name) => (
        <TrackedTapArea
          key={name}
          hasText
          isCurrent={name === chosen}
          className={css.item}
          onTap={() => onChoose(name)}
        >
          <Picture name={homeTabs[name].picture} grey={name !== chosen} className={css.picture!} />
          {markWords(say(homeTabs[name].label))}
        </TrackedTapArea>
      ))}
    </nav>
  );
}
