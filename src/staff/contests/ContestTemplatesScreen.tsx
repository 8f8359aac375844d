import { apiProvider } from '../../api/client.ts';
import { InfiniteScrollDataNotifier, type PageArgs } from '../../api/pagedList.ts';
import { notifierProvider } from '../../container/providers.ts';
import { useContainer } from '../../container/react.ts';
import { GetContestConfigTemplateOpts } from '../../models/inputs.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Tag } from '../../ui/boards/Tag.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { PagedListView } from '../../ui/lists/PagedListView.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { getContestTemplates } from '../operations.ts';
import { StaffPage } from '../StaffPage.tsx';
import css from './ContestTemplatesScreen.module.css';
import type { ConfigTemplates } from './configTemplate.ts';
import { scheduleContestTemplate } from './scheduleContest.tsx';
import { canBeScheduled, linesOf } from './templateRules.ts';

class ContestTemplates extends InfiniteScrollDataNotifier<ConfigTemplates> {
  readonly pageSize = 10;
  protected readonly fetchPage = (page: PageArgs) =>
    this.ref.read(apiProvider).send(getContestTemplates, { page, options: GetContestConfigTemplateOpts({}) });
}

const contestTemplatesPagingProvider = notifierProvider('contestTemplatesPagingProvider', ContestTemplates);

const idOf = ({ id }: ConfigTemplates) => id;
const rowOf = (template: ConfigTemplates) => <Template template={template} />;

/** The templates from which staff create contests. */
export const ContestTemplatesScreen = () => (
  <StaffPage title="Create Contest">
    <PagedListView list={contestTemplatesPagingProvider} row={rowOf} rowKey={idOf} empty={<NoTemplates />} />
  </StaffPage>
);

function NoTemplates() {
  const say = useText();
  return (
    <div className={css.empty}>
      <Picture name="contest/no_contest_history.webp" />
      <p>{say('tournamentHistory')}</p>
    </div>
  );
}

function Template({ template }: { readonly template: ConfigTemplates }) {
  const say = useText();
  const container = useContainer();
  return (
    <Board roomy className={css.template}>
      <h2>{template.id}</h2>
      <p className={css.tags}>
        {template.practice && <Tag kind="grey">Practice</Tag>}
        {template.recurring && <Tag kind="grey">Recurring</Tag>}
      </p>
      {linesOf(template, say.plain).map(([key, value]) => (
        <p key={key}>
          <span>{key} : </span>
          {value}
        </p>
      ))}
      {canBeScheduled(template) && (
        <OutlinedButton
          width="text"
          className={css.key}
          onTap={() => scheduleContestTemplate(container, template)}
        >
          Schedule
        </OutlinedButton>
      )}
    </Board>
  );
}
