/**
 * Fetched before the first tap. A build puts with it what many screens share; here stands what they need without
 * importing it.
 */
import './platform/screens/PullDown.vue'
