import { RadioContentVo } from '../../config/chat';
import { Tables } from '../../core/data/Tables';
import { ClientSocket } from '../../core/net/ClientSocket';
import { CrossSocket } from '../../core/net/CrossSocket';
import { fillNotice } from '../../core/prompts/notice';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rspd10305 } from '../../protocol/chat';

/** `info` of the notices that are only for the chat. */
const LIST_ONLY = 1;

function onRspd10305({ id, parm }: Rspd10305) {
  const notice = Tables.byId(RadioContentVo).get(id);
  if (notice && notice.info !== LIST_ONLY)
    UIManager.flushdata(UIEnum.RADIO, fillNotice(notice.content, parm));
}

/** Hands the server's notices to the broadcast line. */
export function hearNotices() {
  ClientSocket.addRspd(Rspd10305, undefined, onRspd10305);
  CrossSocket.addRspd(Rspd10305, undefined, onRspd10305);
}
