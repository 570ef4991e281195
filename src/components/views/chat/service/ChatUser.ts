/** Somebody to chat with, as the chat's requests name them. */
export interface ChatUser {
  userId: number | string;
  userFullName?: string | null;
  userName?: string | null;
  profilePic?: string | null;
}
