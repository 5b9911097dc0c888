export const looseSkins = ['fightsoulUI/hall.png'];
