/** Who teaches a batch, as the participants' list of the classroom names them. */
export interface Trainer {
  userFullName?: string | null;
  profilePic?: string | null;
  /** A line of their profile, such as a title. */
  metadata_0?: string | null;
}
