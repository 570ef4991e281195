/*
 * Asks the to-do list route through a test client and compares the module ids, the counts or the
 * status code that come back. Each question goes through askTodo, which sets up its own client,
 * cuts the enrolments down and signs in before it asks.
 */
import { testClient } from '../testClient';

async function askTodo(query: string, userName?: string) {
  const { sandbox, get, signIn } = testClient();
  // Six modules show every rule.
  sandbox.records.enrolments = sandbox.records.enrolments.filter(({ moduleId }) => moduleId <= 106);
  await signIn(userName);
  return get(`/api/module/getPagedToDoList?${query}`);
}

const ids = ({ pendingModules }: { pendingModules: { moduleId: number }[] }) =>
  pendingModules.map(({ moduleId }) => moduleId);

// The second row is a page of the first: limit 2 and offset 2 cut 105 and 101 out of the five ids.
test.each([
  ['sortBy=enrollmentDateDesc', [103, 104, 105, 101, 102]],
  ['sortBy=enrollmentDateDesc&limit=2&offset=2', [105, 101]],
  ['sortBy=dueDate&limit=3', [102, 101, 105]],
  ['sortBy=dueDateDesc&limit=3', [103, 105, 101]],
  ['sortBy=null&limit=2', [101, 103]],
  ['searchText=questions%20%26%20ANSWERS', [104]],
  ['sortBy=recentlyAccessed&status=1', [101, 102]],
  ['excludeSkills=11,12', [103]],
  ['forSkills=', []],
  ['dueDate=-1', []],
  ['sortBy=dueDate&dueDate=-1,10&status=1', [102, 101]],
  ['moduleProvider=1', []],
  ['enrolledDate=9', []],
  ['programs=2&skills=11,12', []],
])('the to-do list for %s', async (query, expected) => {
  expect(ids((await askTodo(query)).body)).toEqual(expected);
});

// The type counts are taken before the tab narrows the list, so they stay at 2 while filteredCount
// is 0.
test("a tab lists its own kind of the user's modules, and counts the others too", async () => {
  const { body } = await askTodo('moduleType=2', 'mateo');
  expect(body).toMatchObject({
    pendingModules: [],
    totalCount: 2,
    filteredCount: 0,
    selfPacedModuleCount: 2,
  });
});

test.each(['limit=undefined', 'offset=-1', 'sortBy=name'])('%s is refused', async (query) => {
  expect((await askTodo(query)).status).toBe(400);
});
