import type { ComponentProps } from 'react'
import type * as phone from './Page'

export const Page = ({ isCurrent, width, children }: ComponentProps<typeof phone.Page>) => (
  <div inert={!isCurrent} style={{ display: 'flex', flexDirection: 'column', minWidth: 0, width }}>
    {children}
  </div>
)
