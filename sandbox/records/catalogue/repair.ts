/*
 * Lists the modules of the repair skill, from self-paced lessons to a classroom certificate and an
 * installation on the job. underSkill fills in the rest of each record. Steps are numbered by
 * position, and makeProgress counts on that: asha has done two steps of module 134, which are 1341
 * and 1342, so putting a step before them changes what she has finished.
 */
import { skills } from '../skills';
import { assignment, beforeClass, document, inClass, interactive, quiz, video } from './activityBuilders';
import { attributes, classroom, onTheJob, selfPaced, underSkill } from './moduleBuilders';

/**
 * Modules 136 and 137 state their time: the first has steps that cover only the reading, and the
 * second has none, which would give 0.
 */
export const repair = () =>
  underSkill(skills.repair, [
    selfPaced(134, 'Installing the Clear 300, Step by Step', {
      description: 'From unpacking to the first glass of water in forty minutes, without a drip.',
      isOrdered: true,
      hasCertificate: true,
      rating: 4.5,
      steps: [
        document('Tools and Site Check', 3),
        video('Mounting and Plumbing', 9),
        video('Flushing and Testing', 6),
        quiz('Before You Leave', 6, 10),
        assignment('Photograph Your Installation', 10),
      ],
    }),
    selfPaced(135, 'Fault-Finding with a Multimeter', {
      description: 'Measure first, replace second: trace the five most common faults.',
      rating: 4.4,
      modulePrice: 30,
      discoverabilityData: attributes({ Level: 'Advanced', 'You need': 'A multimeter', 'CPD hours': '1' }),
      steps: [video('Volts, Ohms and Continuity', 8), interactive("The Pump That Won't Start", 15)],
    }),
    classroom(136, 'Refrigerant Handling Certificate', {
      description: 'Recover, leak-test and recharge a circuit, with the examination on the same day.',
      estimatedTime: 420,
      hasCertificate: true,
      refusal: 'This course needs a valid electrical licence. Ask HR to add yours to your record.',
      steps: [
        beforeClass(document('The Rules in Brief', 6)),
        inClass(document('Pressure Tables', 2, 'xlsx')),
      ],
    }),
    onTheJob(137, 'Your First Solo Installation', {
      description: "Install a purifier in a customer's home while a senior engineer only watches.",
      estimatedTime: 120,
    }),
  ]);
