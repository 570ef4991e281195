/** What a SCORM package finds at a learner's first visit. Every value is text, as the standard has it. */
export const defaultScormModel = (learnerId: string, learnerName: string) => ({
  cmi: {
    _version: '1.0',
    comments_from_learner: emptyCollection('comment,location,timestamp'),
    comments_from_lms: emptyCollection('comment,location,timestamp'),
    completion_status: 'unknown',
    completion_threshold: '0',
    credit: 'credit',
    entry: 'ab-initio',
    exit: '',
    interactions: emptyCollection(
      'id,type,objectives,timestamp,correct_responses,weighting,learner_response,result,latency,description',
    ),
    launch_data: '',
    learner_id: learnerId,
    learner_name: learnerName,
    learner_preference: {
      _children: 'audio_level,language,delivery_speed,audio_captioning',
      audio_level: '',
      language: '',
      delivery_speed: '',
      audio_captioning: '',
    },
    location: '',
    max_time_allowed: '',
    mode: 'normal',
    objectives: emptyCollection('id,score,success_status,completion_status,description'),
    progress_measure: '0',
    scaled_passing_score: '0',
    score: { _children: 'scaled,raw,min,max', scaled: '0', raw: '0', min: '0', max: '0' },
    session_time: 'PT0H0M0S',
    success_status: 'unknown',
    suspend_data: '',
    time_limit_action: '',
    total_time: 'PT0H0M0S',
  },
  adl: { nav: { request: '_none_', request_valid: { continue: 'false', previous: 'false', choice: {} } } },
  ssp: { allocate: '', _count: '0' },
});

const emptyCollection = (_children: string) => ({ _children, _count: '0' });
