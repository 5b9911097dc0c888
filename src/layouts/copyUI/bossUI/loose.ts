export const looseSkins = ['bossUI/img_bg.jpg'];
