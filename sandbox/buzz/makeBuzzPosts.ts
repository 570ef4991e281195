/*
 * Turns a hand-written table of posts into full records for the sandbox's feed. A row holds the
 * author, the age in days, the text and, where needed, extra fields that the small helpers above
 * the table build. makeBuzzPosts derives the id and the earlier views from a row's place and age,
 * and newPost fills in the rest. Ages count back from the moment of the call, so the feed looks
 * fresh whenever the records are made.
 */
import { coverUrl, elsewhere } from '../records/addresses';
import { inDays } from '../records/dates';
import { skills } from '../records/skills';
import { FORMER_COLLEAGUE, UserIds } from '../records/users';
import { OWN_ADDRESS } from '../server/ownAddress';
import { BuzzTypes, newPost, PostStatus, ShareTypes, type BuzzPost } from './BuzzPost';

const { asha, mateo, tara, kenji, diego, farid } = UserIds;
/**
 * colleague(3) is user 2003. The table uses numbers up to 60, the same range of users that the
 * stock answers in the comments draw from, and the scripted conversations name these people by the
 * full number.
 */
const colleague = (number: number) => 2000 + number;

/**
 * Share type and context id have to be set together, because the id means nothing without the
 * type: isInAudience would look it up in another list. Such a post reaches those for whom findHold
 * finds the skill, besides its author. Rows without any of these helpers keep newPost's defaults
 * and are for all.
 */
const inSkill = ({ skillId }: { skillId: number }) => ({
  buzzPostShareType: ShareTypes.SPECIFIC_CONTEXT,
  buzzPostContextId: skillId,
});
/**
 * Seen by the members of the team, as teamsOf lists them, and by the author.
 */
const inTeam = (teamId: number) => ({
  buzzPostShareType: ShareTypes.SPECIFIC_TEAM,
  buzzPostContextId: teamId,
});
/**
 * Seen by users with an enrolment in the module. This sets the audience, while sharing below
 * recommends a module and leaves the audience as it is.
 */
const inModule = (moduleId: number) => ({
  buzzPostShareType: ShareTypes.SPECIFIC_MODULE,
  buzzPostContextId: moduleId,
});
/**
 * Takes any skill of the programme, since just the programme's id is read from it. Programmes
 * given to everyone need no skill; for the others, holding one skill of the programme will do.
 */
const inProgram = ({ programId }: { programId: number }) => ({
  buzzPostShareType: ShareTypes.SPECIFIC_PROGRAM,
  buzzPostContextId: programId,
});
/**
 * Has no context id, as the list of users is the audience. The author needs no place in it,
 * because canSee lets authors through first.
 */
const onlyFor = (...audiences: number[]) => ({ buzzPostShareType: ShareTypes.SPECIFIC, audiences });
/**
 * A draft names a share type but no programme yet, so its context id stays 0. The audience doesn't
 * matter before publication: canSee shows a draft to its author alone, and makeBuzzComments passes
 * over it.
 */
const draft = { status: PostStatus.DRAFT, buzzPostShareType: ShareTypes.SPECIFIC_PROGRAM };
/**
 * findPosts compares the type exactly, so ideas and blogs come in feeds of their own and don't mix
 * with normal posts.
 */
const idea = { buzzType: BuzzTypes.IDEA };
const blog = { buzzType: BuzzTypes.BLOG };

/**
 * The card for a shared module. The metadata is one JSON text inside the post, not an object, and
 * the module's id goes into the context, the link and the thumbnail, so that all three lead to the
 * same module.
 */
const sharing = (moduleId: number, title: string, description: string) => ({
  buzzPostMetaData: JSON.stringify({
    actionContext: 2,
    contextId: moduleId,
    actionUrl: `${OWN_ADDRESS}/web/#!/module/${moduleId}/details`,
    contextMeta: { title, description, thumbnail: coverUrl('module', moduleId), moduleType: 1 },
  }),
});

/**
 * Age is a fraction of days: 0.1 is 2.4 hours. That leaves room for 28 comments at five minutes
 * each before their times would pass the present. Rows younger than 1 can show up as unread. The
 * text is plain or HTML and goes into the post unchanged; some of it is also what the
 * conversations are matched by.
 */
type Row = [userId: number, daysAgo: number, text: string, more?: Partial<BuzzPost>];

/** The newest first: the last one is post 301. */
// prettier-ignore
const writtenPosts: Row[] = [
  [tara, 0.1, '<h3>Safety week is here</h3><p>Ten minutes a day, and a <b>new topic</b> every morning:</p><ul><li>Monday: ladders and roofs</li><li>Tuesday: lifting a compressor without your back</li><li>Wednesday: the road between two visits</li></ul><p>The <a href="https://acme.example.com/safety">whole plan</a> is on the wall of every depot.</p>'],
  [asha, 0.2, 'Scale in a kettle: a good start for the talk about hard water. A photo of the customer’s follows.', draft],
  [colleague(3), 0.3, 'Hard water in Baner again. Show the customer the old filter: it explains itself.', { attachmentIds: [21] }],
  [kenji, 0.6, 'A ladder stand-off costs less than one gutter. Ask the depot for yours.', inSkill(skills.safety)],
  [colleague(10), 0.8, 'Changing the pre-filter with one hand on the valve. Twenty seconds, no wet floor.', { attachmentIds: [22] }],
  [mateo, 1.1, 'First-time fix is at 91% this month, our best so far. Thank you, West!', inTeam(201)],
  [colleague(19), 1.3, 'The three checks before you sign off an installation, as we now ask for them in every region. Print the second page and keep it in the van.', { attachmentIds: [23, 24, 21] }],
  [colleague(5), 1.5, 'Who has kept a difficult customer? Tell us how. One sentence is enough: I am collecting them for the new colleagues who start in Pune next week.', { isMuchDiscussed: true }],
  [asha, 2, 'Loved today’s Service Stories. I am borrowing the call-ahead trick.', inSkill(skills.service)],
  [colleague(21), 2.2, 'I found an interesting module. Do check it out.', sharing(101, 'Fire Safety Basics', 'What to do in the first two minutes of a fire, and which extinguisher to reach for.')],
  [colleague(12), 2.5, `<p>What changes in the route planner on Monday:</p><iframe src="${elsewhere('Route planner: what is new')}"></iframe>`],
  [FORMER_COLLEAGUE, 2.7, 'My last day. The keys of the old depot are with reception, and the good screwdriver is in box 9. It was a pleasure!'],
  [colleague(14), 2.8, '<p onclick="window.hasPostScriptRun = true">Found this on an old wiki page and kept it: <em>close the valve, then open the tap</em>.</p><script>window.hasPostScriptRun = true</script>'],
  [tara, 3, 'The fire drill in Pune took 3 minutes 40. Last year it was 6. What would make it faster where you work?', inModule(101)],
  [colleague(29), 3.2, 'New stock of mounting brackets has reached Nagpur, Nashik and Pune. Please return the old ones: they go back to the maker.'],
  [colleague(7), 3.5, 'Listen to the tank: this is how it sounds when the float valve sticks.', { attachmentIds: [25], ...inSkill(skills.repair) }],
  [colleague(33), 3.8, 'Heat pumps hate autumn leaves. A soft brush, twice a season, saves the customer a call and you a ladder.'],
  [asha, 4.1, 'Questions for the huddle: who covers Kothrud on Friday, and', draft],
  [colleague(9), 4.4, 'Signed my first service plan today, after eleven polite refusals. Number twelve asked ME for the price.', inSkill(skills.service)],
  [colleague(2), 4.8, 'Road works on the Mumbai–Pune expressway until the 20th. Plan half an hour more for morning visits.', inTeam(201)],
  [colleague(26), 5.2, 'If the customer has a dog, ask its name first.', inSkill(skills.service)],
  [colleague(38), 5.6, 'Error E7 on the Clear 500 is nearly always the plug of the lid switch. Push it home before you order a board.', inSkill(skills.products)],
  [colleague(1), 6, '<p>Dear all,</p><p>This quarter we fitted <b>12,480</b> purifiers and 1,906 heat pumps. More than the number, I am proud of this: <i>not one serious injury</i>.</p><p>Thank you for coming home as well as you left.</p><p>Amara</p>'],
  [colleague(17), 6.3, 'Does anybody have the wiring plan of the 2016 models? The QR code on the lid leads nowhere.'],
  [colleague(31), 6.7, 'Reading a water report in one minute: hardness, chlorine, nitrate. Everything else can wait until you are back in the van.', inProgram(skills.selling)],
  [colleague(40), 7, 'Tyres: 3 mm is our limit, not 1.6. The depot changes them while you load.'],
  [colleague(15), 7.4, 'Three photos before you start, three when you are done. It has saved me twice this year.', inSkill(skills.service)],
  [colleague(6), 7.9, 'Anyone else whose tablet sleeps in the middle of a signature? Settings, Display, ten minutes. Solved.'],
  [colleague(22), 8.3, 'Thank you to the colleague who left a spare O-ring in box 14. You know who you are. I owe you a coffee.', inSkill(skills.service)],
  [colleague(43), 8.8, 'Customers in Aundh ask for the quiet model. It is in stock again.', inSkill(skills.selling)],
  [colleague(4), 9.2, 'Onboarding starts on Monday with nine new installers. Who takes somebody along for a day?', inTeam(201)],
  [colleague(36), 9.7, 'Warum steht auf dem Karton „Wärmepumpenaußengerätebefestigungsschienen“ und auf dem Lieferschein nur „Schienen“? Ich habe zweimal bestellt.'],
  [colleague(24), 10.1, 'The new survey after each call has two questions instead of nine. Answers have tripled.', inSkill(skills.service)],
  [colleague(52), 10.6, 'Frost protection: check the setting on every visit from now on, also when you came for something else.', inSkill(skills.repair)],
  [colleague(11), 11, 'Lost a blue toolbag between Wakad and Hinjewadi. The multimeter has my name on it.'],
  [colleague(47), 11.5, 'A glass of water tells more than a brochure. Fill two, say nothing, wait.', inSkill(skills.selling)],
  [colleague(20), 12, 'My apprentice passed the refrigerant examination on the first try. 94%!'],
  [colleague(34), 12.6, 'Rubber gloves are not cut-proof. Ask me how I know.', inSkill(skills.safety)],
  [colleague(58), 13.1, 'مرحبًا بالجميع! أول أسبوع لي في فريق الخدمة، وأتطلع إلى التعلّم منكم.'],
  [colleague(45), 13.7, 'Holiday plans for March, please, by Friday. First come, first served.', inTeam(201)],
  [colleague(13), 14.3, 'The pressure gauge from the new supplier reads 0.2 bar too low. We are sending it back; use the old one until then.'],
  [colleague(28), 15, 'Parking in Koregaon Park: the market hall has ten free places before nine.'],
  [colleague(50), 16, 'Sometimes the best repair is to clean it.', inSkill(skills.service)],
  [colleague(8), 17, 'What do you say when a customer asks whether YOU drink it? I carry a bottle from my own tap at home.', inSkill(skills.service)],
  [colleague(55), 18, 'One more visit a day is nice. One less mistake is nicer.', inSkill(skills.service)],
  [colleague(37), 19, 'Callers who wait more than two minutes are angry, whatever we say next. So since Monday we call back instead. It works.', inSkill(skills.service)],
  [colleague(16), 20, 'The old van has reached 300,000 km. I brought it a cake.'],
  [colleague(41), 22, 'Inspection season: label every hose, even the one that “everybody knows”.', inModule(105)],
  [colleague(30), 24, 'Somebody asked for the torque table. Here it is again.', { attachmentIds: [24] }],
  [colleague(18), 27, 'Retired colleagues are coming to the summer party. Bring questions.'],
  [mateo, 30, 'Two places left in the leadership group. Write to me.', onlyFor(asha, kenji, diego)],
  [colleague(25), 35, 'Small thing, big effect: I say when I will be there AND when I will be gone.', inSkill(skills.service)],
  [colleague(53), 45, 'We answered 10,000 calls in November. The longest one was about a parrot.', inSkill(skills.service)],
  [farid, 60, 'Boxes over 25 kg: two people. No exceptions, no heroes.', inTeam(202)],
  [colleague(48), 90, 'How to bleed a radiator without repainting the wall: a towel, and patience.'],
  [colleague(23), 200, 'Welcome to the new customer care floor! The plants are real.'],
  [colleague(32), 0.5, 'Put the customer’s last three visits on the lock screen of the tablet, so that we know them before we ring.', idea],
  [colleague(49), 6.1, 'A shared shelf for rare spare parts in every depot, with a list that we all can see.', idea],
  [colleague(27), 21, 'Let us swap routes for one day a month. You learn what the others know.', idea],
  [colleague(39), 1.8, '<h3>A day with the heat pump crew</h3><p>Six in the morning, four degrees, one thermos for three. Lars says that the unit weighs 140 kg and has no handles.</p><p>By noon it stands on its rails, and the neighbour asks for a quote.</p>', blog],
  [colleague(60), 15.5, '<h3>What I learned in my first winter</h3><p>Charge the phone. Charge the other phone. And never park under the only tree.</p>', blog],
];

/**
 * Id of the last row; the others count up from it towards the top.
 */
const FIRST_ID = 301;

/**
 * Each call makes new posts with times of their own, but the arrays within a row's extra fields,
 * such as attachment ids, are the same ones in each result.
 */
export const makeBuzzPosts = () =>
  writtenPosts.map(([userId, daysAgo, buzzPostContent, more], index) => {
    // With 61 rows, the first gets 301 + 61 - 1 - 0 = 361 and the last 301. A row added at the top
    // takes the next free id and leaves the others alone; one added further down raises the ids of
    // all rows above it. Ideas and blogs stand at the end in an order of their own, so a higher id
    // doesn't prove a newer post: the idea from half a day ago has 305, the welcome from 200 days
    // ago 306.
    const buzzPostId = FIRST_ID + writtenPosts.length - 1 - index;
    // An old post has been seen by more people.
    const earlierViews =
      more?.status === PostStatus.DRAFT ? 0 : Math.round(8 + (buzzPostId % 7) + 4 * daysAgo);
    // The extra fields come last and so win over what is computed here. newPost takes updatedOn
    // from the createdOn given to it, so a post starts out as not edited since it was written. For
    // the views, the first row gets 8 + 4 + 0.4, rounded to 12, and the post from 200 days ago 8 +
    // 5 + 800 = 813; drafts have 0.
    return newPost(buzzPostId, userId, {
      buzzPostContent,
      createdOn: inDays(-daysAgo),
      earlierViews,
      ...more,
    });
  });
