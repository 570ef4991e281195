export function restart() {
  location.reload();
}
