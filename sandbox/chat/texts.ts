import { FORMER_COLLEAGUE, SHARED_TABLET } from '../records/users';

/** Between Asha and Mateo, her manager: 45 messages, the oldest first. "a" is Asha; an empty line passes some hours. */
export const ASHA_AND_MATEO = `
m Morning Asha. Are you free for the Baner visit at eleven?
a Yes, on my way there anyway
a Which model?
m Clear 300. The customer says the water tastes of plastic
a New filter, not flushed. I bet
m My money too. Take a spare one along
a Two in the van

a It was the filter. Ten litres through it and she made us tea
m 😄 And the tea?
a Excellent
m Please write it up for Service Stories, this happens every week
a Will do tonight

m Your route for tomorrow has changed: Aundh first, then Pashan
a Seen it, thanks
a The Pashan customer has a dog, last time I waited at the gate for half an hour
m I’ll ask them to keep it inside
m Done. They apologised and say his name is Toffee
a 😂
a Toffee bit the ladder
m The ladder is insured

a Quick question: the price list says 4,200 for the pre-filter set, the website 3,900
m Website is right until Sunday. I’m having the list corrected
a Ok, 3,900 then
m Thanks for spotting it

m How is the fire safety module going?
a Two of five activities done. The video is good, the quiz wants the exact order of the steps
m Alarm, people, door, extinguisher
a That’s cheating
m That’s coaching 🙂
a I’ll finish it before Friday

m First-time fix is at 91 % for the month. Yours is 96
a Really?
m Really. Would you show the new ones how you call ahead? Fifteen minutes on Thursday
a Gladly. Can Kenji join? He does the technical part better than I do
m Already asked him
a Then I’ll bring the sheet with the three questions

a Mateo, the compressor for Kothrud is still in Nagpur
m I see it. It should have left yesterday
a The customer has a baby at home, I don’t want to make her wait again
m Taking the one from the showroom. Pick it up at two?
a You’re the best
m Tell that to the showroom

a All done in Kothrud. She has hot water and sends you a photo of the baby
m Worth every phone call
m See you on Thursday!
`;

/** What a crew writes in a year. It takes turns, for as many messages as are asked for. */
export const FIELD_CREW = `
Anybody near Hinjewadi with a 15 mm valve?
I have two. At the tea stall by the flyover until ten
On my way, thank you
Road closed at Chandni Chowk, go round by Paud Road
Thanks, just in time
Who has the long ladder?
Depot, behind the blue door
Not any more 😅
Customer in Wakad wasn’t at home. Second time
Call an hour ahead and again from the gate. It works
Spare parts van is here until noon
Can somebody take my four o’clock? School called
Mine is cancelled, I’ll go. Address?
You’re a star. Sending it
TDS meter shows 480 in the whole street, it’s not the purifier
Municipality is flushing the pipes until Wednesday
That explains three calls today
Battery of the drill is dead again
Charge it on the way, there is a plug under the passenger seat
How did I not know this for two years
Good morning everyone. 34 visits today, two of us are ill
I can take one more in the afternoon
Me too, if it is west of the river
Done with Aundh. Left side of the road is flooded, wear boots
New mounting brackets fit the old plates. Tried it this morning
The invoice printer wants its own module
It is the cable. It’s always the cable
First-time fix yesterday: 31 of 33 💪
Which two?
Both were missing parts. Not us
Lunch at the usual place?
Ten minutes
Please don’t park in front of number 14, the owner has called the depot
Sorry, that was me
Somebody left a torque wrench in Pimpri. Red tape on the handle
Mine! Thank you
Heat pump in Baner hums at night. Any idea?
Rubber feet. They forgot them with the first series
It was the feet
See you all on Friday, I’m bringing samosas
`;

/** Asha's other chats: with whom, how many days ago it ended, and whether she has read it. "a" is Asha. */
export const SHORT_CHATS: { with: number; daysAgo: number; isUnread?: boolean; text: string }[] = [
  {
    with: 2005,
    daysAgo: 0.02,
    isUnread: true,
    text: `
a Lucie, is the training van free next Tuesday?
o Let me look
o Free until three. Shall I put your name down?`,
  },
  {
    with: 2036,
    daysAgo: 1.2,
    text: `
a Do we still get the old cartridge for the Clear 200?
o The maker has stopped it, but 140 pieces are on the shelf in Nagpur and 35 in Pune. After that, the cartridge of the Clear 300 fits with the grey adapter ring (part 7720-31), which customers can put in themselves. The sheet is here: https://acme.example.com/parts/7720-31
a That’s more than I hoped for. Thank you!`,
  },
  {
    with: 2031,
    daysAgo: 2.1,
    text: `
o Your sample from Pashan: iron is fine, hardness is 310. Softener, please
a I thought so. Thanks, Marie-Louise`,
  },
  {
    with: 2015,
    daysAgo: 3.4,
    text: `\no The customer from Monday has called only to say thank you. To you!\na Made my day`,
  },
  {
    with: 2022,
    daysAgo: 6,
    text: `\na Lars, are you at the academy on the 19th?\no Both days. Come and say hello`,
  },
  {
    with: FORMER_COLLEAGUE,
    daysAgo: 2.7,
    isUnread: true,
    text: `
a All the best for the new job!
o Thank you, Asha. Look after the van`,
  },
  { with: SHARED_TABLET, daysAgo: 9, text: `\no Keys for van 12 are in the blue box\na Got them` },
  { with: 2012, daysAgo: 11, text: `\no Happy birthday, Asha! 🎂\na Thank you, Arjun!` },
  { with: 2045, daysAgo: 40, text: `\no Your new jacket is at the depot, size M\na Perfect` },
];
