/**
 * Containers that are cached as a texture. The renderer never updates them by itself; here they are watched, and
 * drawn again when something in them changed.
 */
import type { Container, RenderGroup } from 'pixi.js';

const cached = new Set<Container>();

export function cacheAsTexture(node: Container, on: boolean) {
  node.cacheAsTexture(on);
  if (on) cached.add(node);
  else cached.delete(node);
}

/** Called before every frame; `all` after the screen's density changed. */
export function refreshCached(all = false) {
  for (const node of cached) {
    const group = node.renderGroup;
    if (group && node.parent && (all || hasChanged(group))) group.updateCacheTexture();
  }
}

function hasChanged(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth].index > 0) return true;
  return group.renderGroupChildren.some(hasChanged);
}
