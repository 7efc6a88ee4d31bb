/** What a third of the screens and more are made of. It comes with the app's own code, not in a dozen small files. */
import '@/components/content/ContentCard.vue'
import '@/components/forms/MainButton.vue'
import '@/components/lists/PictureRow.vue'
import '@/components/lists/WhenLoaded.vue'
import '@/platform/media'
