/*
 * Walks through the steps in which a player creates a tournament: fee, players and prizes first,
 * then the game, the time and the last choices, up to the page of the new tournament. The helpers
 * setTerms and chooseGame each fill in one step and expect that step to be open, and goOn leads
 * from one to the next. The first two tests compare the screen with the request that is sent in
 * the end, and the last one tries sliders and wheels with a finger. The amounts in the tests
 * follow from the terms that setTerms enters.
 */
import type { Locator } from '@playwright/test';
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, type Page, scrollDownTo, test, wentBackTo } from './app.ts';
import { drag } from './finger.ts';
import { key, tapAgain, untilTapCounts } from './player.ts';

const CREATION = 'createAndScheduleUserCreatedContest';

const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * Finds the pair of what is given out and what there is to give, such as "₹2,450 / ₹2,400". The
 * pattern covers the whole text, so sentences that mention an amount do not match.
 */
const amounts = (page: Page) => page.getByText(/^₹[\d,]+ \/ ₹[\d,]+$/);

/** To the next step, whose key lies where that of the step before was. */
const goOn = (page: Page, name: string) => tapAgain(key(page, name));

async function openStall(page: Page): Promise<void> {
  const way = key(page, 'Create and earn with Tarvelin');
  await page.getByText('Prize Pool').first().waitFor();
  await scrollDownTo(way);
  await way.click();
}

async function setTerms(page: Page): Promise<void> {
  await key(page, '₹30').click();
  await field(page, 'Add no. of Players').fill('100');
  await page.getByRole('slider', { name: "Set Organizer's Cut" }).fill('20');
  await expect(page.getByText('₹300*')).toBeVisible();
  // 100 players at ₹30 bring in ₹3,000, and a cut of 20% leaves ₹2,400, all of which is given out
  // at first.
  await expect(amounts(page)).toHaveText('₹2,400 / ₹2,400');
}

async function chooseGame(page: Page): Promise<void> {
  await field(page, 'Tournament Name').fill('Mohalla Cup');
  await key(page, 'Silver').click();
  await key(page, 'Gold').click();
  await page.getByRole('radio', { name: 'Livik' }).click();
}

/** Turns a wheel to a number by its keys. */
async function turn(page: Page, group: string, wheel: string, to: number): Promise<void> {
  // The group is needed as well, since both the start time and the duration have a wheel for
  // minutes.
  const drum = page.getByRole('group', { name: group }).getByRole('spinbutton', { name: wheel });
  await drum.focus();
  // Goes upwards only and reads the wheel after each press, so the number has to be one that the
  // wheel reaches that way. If it is there already, no key is pressed.
  while (Number(await drum.getAttribute('aria-valuenow')) !== to) await drum.press('ArrowUp');
}

// Keeps the times on the screen the same whatever zone the machine is in.
test.use({ timezoneId: 'Asia/Kolkata' });

test('a player creates a tournament and comes to its page', async ({ page, openAs, sandbox }) => {
  await openAs(KABIR);
  await openStall(page);
  await setTerms(page);
  await goOn(page, 'Continue');
  await chooseGame(page);
  await goOn(page, 'Continue');
  await page.getByRole('radio').nth(1).click();
  await turn(page, 'Tournament Start Time', 'Hours', 21);
  await turn(page, 'Tournament Start Time', 'Minutes', 30);
  await turn(page, 'Tournament Duration', 'Minutes', 45);
  await expect(page.getByText('09:30 PM')).toBeVisible();
  await goOn(page, 'Create');
  await expect(page.getByText('Enter code')).toHaveCount(0);
  await page.getByRole('radio', { name: /Private/ }).click();
  await expect(page.getByText('Enter code')).toBeVisible();
  await page.getByRole('button', { name: 'Create Tournament Chat' }).click();
  const link = field(page, 'Paste group link here...');
  // This is no address, so the step has to stay open and say so. The same key works once the link
  // is a real one.
  await link.fill('my group');
  await goOn(page, 'Confirm');
  await expect(page.getByRole('alert')).toHaveText('Please enter a valid URL');
  await link.fill('https://discord.gg/mohalla');
  await untilTapCounts(page);
  // Two quick taps must still create a single tournament, which the list of requests and the count
  // of reports below both check.
  await key(page, 'Confirm').dblclick();
  const greeting = page.getByRole('dialog').filter({ hasText: 'Your tournament is open!' });
  await greeting.getByRole('button', { name: 'Invite Players' }).click();
  await expect(greeting).toHaveCount(0);
  // The greeting is gone by now, so the dialog that is left is the one for sharing.
  await page.getByRole('dialog').getByRole('button', { name: 'Share', exact: true }).waitFor();
  await page.keyboard.press('Escape');

  const seesHead = async () => {
    await expect(page.getByRole('heading', { name: 'Mohalla Cup' })).toBeVisible();
    // The word before the time depends on the day of the run, so any three letters pass. The
    // wheels' 21 and 30 read as 09:30 PM.
    await expect(page.getByRole('main').getByText(/^\w{3} 09:30 PM$/)).toBeVisible();
    await expect(page.getByText('LIVIK').filter({ visible: true }).first()).toBeVisible();
    await expect(page.getByText('Created by: Kabir')).toBeVisible();
  };
  await seesHead();
  const sent = await sandbox.requestsOf(CREATION);
  // The list has to match in length too, so a second request would fail here.
  expect(sent.map(({ createAndScheduleContesOpts }) => createAndScheduleContesOpts)).toMatchObject([
    {
      name: 'Mohalla Cup',
      entryFee: 30,
      isPublicContest: false,
      duration: { totalRunningTimeInMins: 45 },
      privateGroupLinks: ['https://discord.gg/mohalla'],
    },
  ]);
  // Counts both names together over everything the phone was told. Before the first report the
  // match is null, and the poll tries again.
  const reports = async () =>
    JSON.stringify(await sandbox.sink('native')).match(/custom_contest_created|customContestCreated/g);
  await expect.poll(reports).toHaveLength(1);
  await wentBackTo(page, 1);
  // After a reload the head cannot come from what the form still held in memory.
  await page.reload();
  await seesHead();

  await key(page, 'Back').click();
  await scrollDownTo(page.getByRole('heading', { name: 'Your tournaments' }));
  await key(page, 'Create and earn with Tarvelin').click();
  // A new form starts from its own values and not from the 30, 100 and 20% of the tournament just
  // made.
  await expect(field(page, 'Add Entry Fee')).toHaveValue('10');
  await expect(field(page, 'Add no. of Players')).toHaveValue('25');
  await expect(page.getByText('15%', { exact: true })).toBeVisible();
});

test('an organiser changes the prizes, up to what the fees bring in', async ({ page, openAs, sandbox }) => {
  await openAs(KABIR, '/home/createCustomContest');
  await setTerms(page);
  const give = async (rupees: string) => {
    await key(page, 'Edit 1st').click();
    await field(page, 'Winnings').fill(rupees);
    // While a prize is being typed there is no offer to save. It waits for Done.
    await expect(page.getByText('Save your prizes')).toHaveCount(0);
    await key(page, 'Done').click();
  };
  // The first prize starts at ₹500 of the ₹2,400. With 550 the sum is 2,450, which is 50 too much.
  // With 300 it is 2,200, which leaves 200, and with 480 it is 2,380, which is allowed although 20
  // are left.
  await give('550');
  await expect(amounts(page)).toHaveText('₹2,450 / ₹2,400');
  await expect(key(page, 'Continue')).toBeDisabled();
  const wrong = page.getByRole('listitem').filter({ hasText: '₹50 more than the prize pool' });
  await expect(wrong.getByRole('button', { name: 'Edit 1st' })).toBeVisible();
  await expect(key(page, 'Discard Changes')).toBeVisible();
  await page.setViewportSize({ width: 360, height: 640 });
  // Puts Save at the lower edge of a small screen. What appears after the tap then has to come
  // into view by itself, because toBeInViewport does not scroll.
  await key(page, 'Save').evaluate((save) => save.scrollIntoView({ block: 'end' }));
  await key(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('Prize pool ₹2,450 exceeded');
  await expect(key(page, 'Continue Editing')).toBeInViewport({ ratio: 1 });
  await key(page, 'Continue Editing').click();
  await give('300');
  await expect(page.getByText('Prize ₹200 left to distribute')).toBeVisible();
  await give('480');
  await key(page, 'Save').click();
  await goOn(page, 'Continue');
  await chooseGame(page);
  await goOn(page, 'Continue');
  await goOn(page, 'Create');
  await expect(page.getByText('₹2,380')).toBeVisible();
  // Three steps back lead from the last step to the first, where the saved prizes must still
  // stand.
  for (let step = 0; step < 3; step++) await key(page, 'Back').click();
  await expect(amounts(page)).toHaveText('₹2,380 / ₹2,400');
  for (const name of ['Continue', 'Continue', 'Create', 'Confirm']) await goOn(page, name);
  await page.getByRole('heading', { name: 'Mohalla Cup' }).waitFor();
  const [sent] = await sandbox.requestsOf(CREATION);
  // An empty object matches any prize, but the length counts: there have to be six entries, the
  // first of them the changed one.
  expect(sent?.createAndScheduleContesOpts).toMatchObject({
    customRewardsSplit: [{ minRank: 1, maxRank: 1, cashReward: 480 }, {}, {}, {}, {}, {}],
  });

  await page.goto('/home/createCustomContest');
  await setTerms(page);
  await give('480');
  await key(page, 'Save').click();
  // A new fee replaces the saved prizes: 31 times 100 is 3,100, less 20% makes 2,480, and all of
  // it is given out again.
  await field(page, 'Add Entry Fee').fill('31');
  await expect(amounts(page)).toHaveText('₹2,480 / ₹2,480');
});

test('a finger that scrolls the page moves no slider, and one that moves to the side does', async ({
  page,
  openAs,
}) => {
  await openAs(KABIR, '/home/createCustomContest');
  const players = page.getByRole('slider', { name: 'Add no. of Players' });
  await expect(players).toHaveValue('25');
  const swipe = async (target: Locator, right: number, down: number) => {
    // Scrolls first, because the box is measured from the edge of the window and would be out of
    // date after a scroll.
    await target.scrollIntoViewIfNeeded();
    const box = (await target.boundingBox())!;
    const from = { x: box.x + box.width / 3, y: box.y + box.height / 2 };
    const to = { x: from.x + right, y: from.y + down };
    await drag(page, from, to, { steps: 10, stepMs: 0, restMs: 100 });
  };
  const knob = page.locator('[data-knob]').first();
  const title = page.getByRole('heading', { name: 'Add Entry Fee' });
  const { y: before } = (await title.boundingBox())!;
  await swipe(knob, 0, -150);
  // The page may still be moving when the finger is gone, so its place is polled. It has to follow
  // for more than 100 of the 150 pixels, and the slider must not move at all.
  await expect.poll(async () => (await title.boundingBox())!.y).toBeLessThan(before - 100);
  await expect(players).toHaveValue('25');
  const typed = field(page, 'Add no. of Players');
  // Sets the start of the knob and leaves the caret in the field. The swipe of 60 pixels then has
  // to lift the value from 20 to above 60, and the field has to follow.
  await typed.fill('20');
  await swipe(knob, 60, 0);
  expect(Number(await players.inputValue())).toBeGreaterThan(60);
  // It still has the caret.
  await expect(typed).toHaveValue(await players.inputValue());

  await goOn(page, 'Continue');
  await chooseGame(page);
  await goOn(page, 'Continue');
  const hours = page.getByRole('group', { name: 'Tournament Duration' }).getByRole('spinbutton').first();
  // A short way up turns the hours to 1 and leaves the minutes alone, hence 1hrs 20min.
  await swipe(hours, 0, -40);
  await expect(hours).toHaveAttribute('aria-valuenow', '1');
  await expect(page.getByText('1hrs 20min')).toBeVisible();
});
