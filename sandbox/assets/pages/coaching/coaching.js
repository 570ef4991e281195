const find = (selector) => document.querySelector(selector);
const show = (selector, isShown) => (find(selector).hidden = !isShown);
const write = (selector, text) => {
  find(selector).textContent = text;
  show(selector, text);
};

let context;
let isWithPerson = false;

async function ask(service, path, body) {
  const answer = await fetch(new URL(path, service), {
    method: body ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', 'Access-Token': decodeURIComponent(context.accessToken) },
    body: body && JSON.stringify(body),
  }).catch(() => undefined);
  return answer?.ok ? answer.json() : undefined;
}

const nameOf = ({ userFullName, firstName, lastName }) => userFullName ?? `${firstName} ${lastName}`;

async function showPeople() {
  const { user, managerTypeId, brevantaAPIUrl } = context;
  isWithPerson = false;
  write('.kicker', `For ${nameOf(user)}`);
  write('h1', 'Your coaching circle');
  write('[role=status]', 'Looking for your people…');
  show('#person', false);
  const scope = { managerTypeId, managerId: user.userId, reporteeType: 1 };
  const path = 'api/organisationalanalytics/getOrganisationReportByUser';
  const people = (await ask(brevantaAPIUrl, path, scope)) ?? [];
  write('[role=status]', `${people.length} people report to you.`);
  find('#people').replaceChildren(
    ...people.map((person) => {
      const row = document.createElement('button');
      row.textContent = nameOf(person);
      row.onclick = () => showPerson(person);
      return row;
    }),
  );
  show('#people', people.length > 0);
}

async function showPerson(person) {
  const { metricsMicroServiceAPIUrl, coachingMicroServiceAPIUrl, reportConfiguration } = context;
  const { userId } = person;
  const name = nameOf(person);
  isWithPerson = true;
  write('h1', name);
  show('#people', false);
  const [summary, report, coachings = []] = await Promise.all([
    ask(
      metricsMicroServiceAPIUrl,
      `api/metrics/getMetricsSummary?managerId=0&managerTypeId=1&userId=${userId}&takeCount=1&skipCount=0`,
    ),
    ask(
      metricsMicroServiceAPIUrl,
      `api/metrics/getMetricValuesForUser?userId=${userId}&takeCount=1&skipCount=0`,
    ),
    ask(coachingMicroServiceAPIUrl, `api/coaching/getAll?coachId=0&coacheeId=${userId}&isDraftOnly=false`),
  ]);
  const kpi = summary?.metricScore ?? null;
  write('[role=status]', kpi === null ? 'No score yet.' : `Latest score: ${kpi}`);

  const missed = (report?.metricValues ?? [])
    .filter(({ metricValue, metricTarget }) => metricValue < metricTarget)
    .slice(0, 2);
  const coach = (coachingId) =>
    window.tellApp({
      type: 'show_coaching_view',
      reporteeInfo: {
        userId,
        name,
        kpi: missed[0]?.metricValue ?? kpi,
        metricType: missed.map(({ metricId, metricName }) => ({ metricId, metricName })),
        mappingId: 1,
        primaryMetricName: missed[0]?.metricName,
        coachingId,
        userDetail: { profileImage: '', coachingId },
      },
    });
  find('#coach').onclick = () => coach();
  find('#change').onclick = () => coach(coachings[0].coachingId);
  find('#history').onclick = () => window.tellApp({ type: 'tovrin_showCoachingHistory', userId });
  show('#coach', reportConfiguration.coachPeople);
  show('#change', reportConfiguration.coachPeople && coachings.length > 0);
  show('#person', true);
}

window.hearApp((message) => {
  if (message?.type === 'reportview-data-response') {
    context = message.msg;
    if (context.pageToLoad === 'coaching_tree') showPeople();
    else showPerson(context.user);
  }
});
// The app's own back button: one step up here, or out.
window.hearWebView((message) => {
  if (message?.type === 'tovrin_goBack') {
    if (isWithPerson && context?.pageToLoad === 'coaching_tree') showPeople();
    else window.tellApp({ type: 'tovrin_goBack' });
  }
});
find('#close').onclick = () => window.tellApp({ type: 'close-iframe' });
window.tellApp({ type: 'reportview-data-request' });
