/**
 * Names the one loose picture that belongs to no single module.
 */
export const looseSkins = ['previewUI/head.png'];
