/** What Acme counts in its field teams, week by week, with the modules that help. Two of them share their name. */
export const kpis = {
  firstFix: {
    metricId: 41,
    metricName: 'First-Time Fix',
    metricUnit: '%',
    metricTarget: 85,
    coachingSet: [135, 134],
  },
  rating: {
    metricId: 42,
    metricName: 'Customer Rating',
    metricUnit: 'of 5',
    metricTarget: 4.5,
    coachingSet: [111, 112],
  },
  plans: {
    metricId: 43,
    metricName: 'Service Plans Sold',
    metricUnit: '',
    metricTarget: 8,
    coachingSet: [131, 125],
  },
  parts: {
    metricId: 44,
    metricName: 'Spare Parts Returned Within Two Working Days',
    metricUnit: '%',
    metricTarget: 90,
    coachingSet: [],
  },
  homes: { metricId: 45, metricName: 'Visits', metricUnit: 'homes', metricTarget: 28, coachingSet: [123] },
  offices: { metricId: 46, metricName: 'Visits', metricUnit: 'offices', metricTarget: 9, coachingSet: [123] },
};
