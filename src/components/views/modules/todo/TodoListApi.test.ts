import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { TodoListApi, type TodoQuery } from './TodoListApi';

const PAGE = { pendingModules: [{ moduleId: 5, moduleType: 1, name: 'Ladders' }, null], totalCount: 1 };

function ask(query: Partial<TodoQuery>, answer: unknown = PAGE) {
  const sent = stubServer({ getPagedToDoList: () => answer, getAllProviders: () => status(500) });
  signIn();
  return {
    sent,
    page: TodoListApi.fetchTodoListByModuleType({ limit: 15, offset: 0, sortBy: '', ...query }),
  };
}

test.each<[Partial<TodoQuery>, string]>([
  [{}, 'sortBy=&searchText='],
  [{ sortBy: 'importance', order: 'asc' }, 'sortBy=null&searchText='],
  [{ sortBy: 'recentlyAccessed', order: 'Desc' }, 'sortBy=recentlyAccessed&searchText='],
  [{ sortBy: 'dueDate', order: 'asc' }, 'sortBy=dueDate&searchText='],
  [{ sortBy: 'dueDate' }, 'sortBy=dueDateDesc&searchText='],
  [{ searchText: 'a&b=c d' }, 'sortBy=&searchText=a%26b%3Dc%20d'],
  [
    { filters: { programs: 'R&D', status: '1,0' }, moduleType: 2 },
    'sortBy=&searchText=&programs=R%26D&status=1,0&moduleType=2',
  ],
  [{ customTodoSkills: [3] }, 'sortBy=&searchText='],
  [{ customtodo: true, customTodoSkills: '3,4' }, 'sortBy=&searchText=&forSkills=3,4'],
  [{ customtodo: true }, 'sortBy=&searchText=&forSkills='],
  [
    { customtodo: true, hasCustomTodo: true, customTodoSkills: [3, 4] },
    'sortBy=&searchText=&excludeSkills=3,4',
  ],
])('%j asks with %s', async (query, expected) => {
  const { sent, page } = ask(query);
  await page;
  expect(sent[0]?.url.replace(/.*\?|&V=\d+$/g, '')).toBe(`limit=15&offset=0&${expected}`);
});

test('the modules come although the partners do not', async () => {
  const { sent, page } = ask({});
  expect((await page).pendingModules.map(({ name }) => name)).toEqual(['Ladders']);
  expect(sent[1]?.url).toContain('getAllProviders');
});

test.each([null, {}])('the answer %j is a failure, not an empty list', async (answer) => {
  await expect(ask({}, answer).page).rejects.toMatchObject({ reason: 'unreadable' });
});
