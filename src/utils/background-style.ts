/** The style that stretches a service's picture under an element, where there is one. */
export const backgroundStyle = (picture?: string) =>
  picture ? { backgroundImage: `url(${JSON.stringify(picture)})`, backgroundSize: '100% 100%' } : undefined
