import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { PopBox } from '../../core/screens/PopMenu';
import { rowOf, rows } from '../../core/screens/rows';
import type { Control } from '../../engine/controls/Control';
import type { List } from '../../engine/controls/List';
import { faceUI } from '../../layouts/modules/chatUI/chatmainUIUI';
import { ChatModel } from './ChatModel';
import { faceSkin } from './markup';

declare module '../../core/EventEnum' {
  interface EventArgs {
    CHAT_FACE: [face: number];
  }
}

const FaceCell = rowOf(faceUI, (cell, face: number) => {
  cell.spr_face.skin = faceSkin(face);
});

/** The faces that can be put into a line. */
export class ChatFaceMediator extends PopBox {
  constructor(box: Control, list: List) {
    super(box);
    const faces = Array.from({ length: ChatModel.instance.chatConfigVo.face_num }, (_, index) => index + 1);
    rows(list, FaceCell, (face) => this._choose(face)).array = faces;
  }

  swap() {
    if (this.isShow) this.hide();
    else this.show();
  }

  private _choose(face: number) {
    this.hide();
    MessageManager.event(EventEnum.CHAT_FACE, face);
  }
}
