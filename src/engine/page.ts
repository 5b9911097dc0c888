/** Loads the page anew, with the same address: everything starts again from nothing. */
export function reloadPage() {
  location.reload();
}
