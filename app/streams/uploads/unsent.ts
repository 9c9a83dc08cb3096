import { take } from 'rxjs'
import { UPLOAD_ACCEPT } from '../../core/actions'
import { ofType, type Stream } from '../../core/stream'
import { askBeforeLeaving } from '../../platform/leaving'
import { isUploading } from '../../state/uploads/uploads'

/** Asks before the page is closed: files on their way, and what was told about them, would be gone with it. */
const unsentStream: Stream = (actionStream, { getState }) => {
  actionStream
    .pipe(ofType(UPLOAD_ACCEPT), take(1))
    .subscribe(() => askBeforeLeaving(() => isUploading(getState())))
}

export default unsentStream
