import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { buildSettings } from '@/core/state/buildSettings';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HtmlText } from './HtmlText';

const article = (pictures: string) => `
  <h2>The first two minutes</h2>
  <p>What you do <b>before help arrives</b> matters most. Read the <a href="https://safety.example/plan">emergency
  plan</a>, or write to <a href="mailto:safety@acme.example">the safety team</a>.</p>
  <p><br></p>
  <figure><img src="${pictures}/safety.png" alt="A fire extinguisher"><figcaption>An extinguisher hangs beside every exit.</figcaption></figure>
  <h3>When the alarm sounds</h3>
  <ol>
    <li>Stop your machine and leave your belongings where they are.</li>
    <li>Walk to the nearest exit:<ul><li>never by the lift</li><li>close the doors behind you</li></ul></li>
    <li>Report to your warden, who wears this sign <img src="${pictures}/safety.png" alt="a red badge" width="28" height="20"> on the sleeve.</li>
  </ol>
  <blockquote>Nobody has ever been blamed for an alarm that turned out to be nothing.</blockquote>`;

const styled = `
  <p><i>Italic</i>, <u>underlined</u>, <s>struck out</s>, <b><i>bold italic</i></b>, CO<sub>2</sub> and 12&nbsp;m<sup>2</sup>,
  <span style="color: #008c44">coloured</span>, <span style="background-color: #fef1cb">marked</span>,
  <span style="font-size: 22px">larger</span> and <code>code</code>.</p>
  <p style="text-align: center">Centred</p>
  <hr>
  <pre>if (alarm) {\n  leave({ by: 'the nearest exit', taking: 'nothing at all' });\n}</pre>
  <video src="https://videos.example/fire-drill.mp4"></video>`;

const tables = `
  <table>
    <tr><th>Fire</th><th>Put it out with</th><th>Class</th></tr>
    <tr><td>Paper, wood</td><td rowspan="2">Foam, from two steps away</td><td>A</td></tr>
    <tr><td>Petrol</td><td>B</td></tr>
    <tr><td colspan="3">In doubt, leave the room.</td></tr>
  </table>
  <table>
    <tr><th>Shift</th><th>Monday</th><th>Tuesday</th><th>Wednesday</th><th>Thursday</th><th>Friday</th></tr>
    <tr><th>Early</th><td>Asha Rao</td><td>Mateo</td><td>Tara</td><td>Asha Rao</td><td>Mateo</td></tr>
  </table>`;

const directions = `
  <div dir="rtl"><p>عند سماع <b>جرس الإنذار</b> اتبع الخطوات التالية:</p>
  <ol><li>أوقف الآلة واترك أغراضك.</li><li>توجه إلى أقرب مخرج.</li></ol></div>
  <div dir="ltr"><ul><li>Arbeitsschutzunterweisungsbescheinigung für alle Mitarbeitenden.</li></ul></div>`;

const hostile = `<p onclick="alert(1)">A <a href="javascript:alert(1)">script link</a> is plain text,
  <blink>an unknown tag</blink> keeps its words<script>alert(1)</script>.<img src="cid:x" onerror="alert(1)">
  <p><img src="data:image/png;base64,AAAA" alt="A picture that fails leaves its description."><b>Never closed`;

const sentence = `<p>Our <b>spring safety week</b> starts on Monday with a drill in every building, followed by short
  workshops on first aid, lifting and working at height. Everybody is welcome.</p>`;

export function HtmlTextGallery() {
  const pictures = `${buildSettings.ASSET_STORE_URL}/img`;
  return (
    <View style={styles.column}>
      <Specimen title="Cut after three lines, after two, and too short to cut">
        <HtmlText testID="long" html={article(pictures)} lines={3} />
        <HtmlText testID="sentence" html={sentence} lines={2} />
        <HtmlText testID="short" html="<p>See you on <b>Monday</b>!</p>" lines={2} />
      </Specimen>
      <Specimen title="Small, in a card">
        <HtmlText html={sentence} lines={2} hideReadMore type={TextType.SNORMAL} textStyle={styles.muted} />
      </Specimen>
      <Specimen title="Designed: the author's sizes, coloured bullets">
        <HtmlText
          html='<ul style="font-size: 20px"><li>Listen first</li><li>Then say what you will do</li></ul>'
          keepsAuthorsSizes
          bulletColor={CurrentTheme.Theme.PRIMARYCOLOR}
        />
      </Specimen>
      {Object.entries({
        'An article': article(pictures),
        Styles: styled,
        Tables: tables,
        'Directions of their own': directions,
        'Broken and hostile': hostile,
      }).map(([title, html]) => (
        <Specimen key={title} title={title}>
          <HtmlText html={html} />
        </Specimen>
      ))}
    </View>
  );
}

const styles = AppStyleSheet.create({
  // Authors choose their colours for white.
  column: { width: '100%', maxWidth: 640, alignSelf: 'center', backgroundColor: CurrentTheme.Theme.WHITE },
  muted: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
