/*
 * Opens a group for editing against a fake server and checks the last request sent.
 */
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { EditGroupView } from './EditGroupView';

it('changes the name alone, and leaves a new picture and who has joined meanwhile', async () => {
  const group = { id: '7', name: 'Lucky Seven', maxMembers: 5, members: [{ id: '1' }] };
  const server = fakeServer({ 'GET groups/7': { body: group }, 'PUT groups/': ({ body }) => ({ body }) });
  ValidatorInit.initialize();
  signIn();
  await new EditGroupView().handlePageChange('7');
  await page.getByRole('textbox').fill('Lucky Eight');
  const present = { ...group, maxMembers: 10, avatarId: 'clover.svg', members: [{ id: '1' }, { id: '2' }] };
  // Between opening and saving, the server's copy gains places, a picture and a member. Saving
  // must keep all three and change the name only.
  server.replies['GET groups/7'] = { body: present };
  await page.getByRole('button', { name: 'Save Changes' }).click();
  // Polled, since the click does not wait for the request to go out.
  await expect
    .poll(() => server.requests.at(-1))
    .toMatchObject({ method: 'PUT', body: { ...present, name: 'Lucky Eight' } });
});
