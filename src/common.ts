/** Nothing of its own: a build puts with it what many screens share, so that it can be fetched before the first tap. */
export {}
