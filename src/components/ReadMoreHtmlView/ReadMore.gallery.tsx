import { Specimen } from '@/components/gallery/Specimen';

import { ReadMoreHtmlView } from './ReadMoreHtmlView';

const comment = `Clear and to the point. I went through it on the train and used the checklist that same afternoon.
The part on lifting could do with a video, and the last quiz asks about a form that our site no longer uses. Still, I would give it to every new colleague in their first week.`;

const description = `<h3>The first two minutes</h3>
  <p>What you do <b>before help arrives</b> matters most. This module takes you through the emergency plan of your site.</p>
  <ul><li>Raising the alarm</li><li>Choosing an extinguisher</li><li>Leaving the building</li></ul>`;

export function ReadMoreGallery() {
  return (
    <>
      <Specimen title="Plain text opens in an alert">
        <ReadMoreHtmlView numberOfLines={2} viewMoreTitle="Comment">
          {comment}
        </ReadMoreHtmlView>
      </Specimen>
      <Specimen title="HTML opens in a box">
        <ReadMoreHtmlView isHtml numberOfLines={2} viewMoreTitle="Fire Safety at Work">
          {description}
        </ReadMoreHtmlView>
      </Specimen>
      <Specimen title="Too short to cut">
        <ReadMoreHtmlView numberOfLines={2}>{'Worth the <10 minutes that it takes.'}</ReadMoreHtmlView>
      </Specimen>
    </>
  );
}
