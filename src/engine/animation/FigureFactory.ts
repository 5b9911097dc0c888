import { MeshSimple, Sprite, Texture } from 'pixi.js';
import {
  type Armature,
  BaseObject,
  type BuildArmaturePackage,
  PixiFactory,
  PixiSlot,
  type SlotData,
} from 'pixi-dragonbones-runtime';

/** A deformed part of a figure. The runtime's own mesh is uploaded in every frame, even when nothing has moved. */
export class FigureMesh extends MeshSimple {
  private _vertices: Float32Array | undefined;

  constructor() {
    super({ texture: Texture.EMPTY });
    this.onRender = null;
  }

  /** Kept here because the runtime reads this for every single coordinate. */
  override get vertices() {
    return this._vertices ?? super.vertices;
  }

  override set vertices(value) {
    this._vertices = value as Float32Array;
    super.vertices = value;
  }

  /** Uploads the vertices that the runtime has changed. */
  refresh() {
    this.geometry.getBuffer('aPosition').update();
  }
}

/** The runtime's factory, with meshes of our own. */
export class FigureFactory extends PixiFactory {
  protected override _buildSlot(_: BuildArmaturePackage, slotData: SlotData, armature: Armature) {
    const slot = BaseObject.borrowObject(PixiSlot);
    slot.init(slotData, armature, new Sprite(Texture.EMPTY), new FigureMesh());
    return slot;
  }
}
