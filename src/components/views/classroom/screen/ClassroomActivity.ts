import { Activity } from '@/models/activity/Activity';

/** An activity of a classroom module, with the learner's progress in it. */
export class ClassroomActivity extends Activity {
  override isInProgress = this.json.isInProgress === true;

  setCompleted() {
    this.isCompleted = true;
    this.completionDate = new Date().toISOString();
  }

  setInProgress() {
    this.isInProgress = true;
  }
}
