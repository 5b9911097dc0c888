export const looseSkins = ['arenaUI/ring.png'];
