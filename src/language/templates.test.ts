import { stringTemplateParser, type TemplateValues } from './templates';
import { setTerms } from './termForms';

test('a token is its bare id until there are terms', () => {
  expect(stringTemplateParser('{term_team_n}')).toBe('term_team');
});

describe("with an organisation's terms", () => {
  beforeAll(() =>
    setTerms([
      ['term_skill_short', ['Competency', 'Competencies']],
      ['term_module', ['$& Unit', '$& Units']],
      ['term_gadget', ['Gadget', 'Gadgets']],
    ]),
  );

  test.each<[string | undefined, TemplateValues, string]>([
    ['%percentage%% Progress', { percentage: 40 }, '40% Progress'],
    ['Absent %from% - %to%', { from: 'May 1', to: 0 }, 'Absent May 1 - 0'],
    ['From 10% to %most%%', { most: 20 }, 'From 10% to 20%'],
    ['%constructor%', {}, '%constructor%'],
    ['Hello %name%', { name: undefined }, 'Hello '],
    [undefined, {}, ''],
    // What is inserted is taken literally, except for the terms in a value.
    ['Hello %name%', { name: "$& $' $1" }, "Hello $& $' $1"],
    ['%a% %b%', { a: '%b%', b: 'B' }, '%b% B'],
    ['Join %what%', { what: '{term_team_1}' }, 'Join Team'],
    ['{term_module_n}', {}, '$& Units'],
    [
      '{term_skill_short_1}, {term_skill_short_n}, {term_skill_short_2}',
      {},
      'Competency, Competencies, Competencies',
    ],
    ['{term_gadget_1}', {}, 'term_gadget'],
    ['{term_module}', {}, '{term_module}'],
  ])('%j with %j reads %j', (text, values, expected) => {
    expect(stringTemplateParser(text, values)).toBe(expected);
  });
});
