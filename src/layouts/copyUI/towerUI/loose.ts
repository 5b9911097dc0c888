export const looseSkins = ['towerUI/img_bg.jpg'];
