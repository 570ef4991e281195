/** The quiz and the assignment show the same office scenes, each with a desk of its own. */
export interface DeskColors {
  top: string;
  legs: string;
}
