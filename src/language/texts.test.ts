import { newDevice } from '@test/newDevice';

test("a published text reads in the organisation's terms, through changes of terms and language", async () => {
  const { sandbox, start } = newDevice();
  const { changeTerm, publishLanguageLayer } = sandbox.orders;
  publishLanguageLayer('client', 'en', { module: { noRequests: 'No {term_module_1} needs your approval' } });
  publishLanguageLayer('client', 'ar', {
    module: { noRequests: 'لا شيء من {term_module_n} بانتظار موافقتك' },
  });
  changeTerm('term_module', 'وحدة', 'وحدات', 'ar');
  const app = start();
  const wording = async (userPreferredLanguage: string) => {
    await app.signIn({ user: { userPreferredLanguage } });
    return app.texts().module.noRequests;
  };

  expect(await wording('en')).toBe('No Module needs your approval');
  expect(await wording('ar')).toBe('لا شيء من وحدات بانتظار موافقتك');
  changeTerm('term_module', 'Course', 'Courses');
  expect(await wording('en')).toBe('No Course needs your approval');
});
