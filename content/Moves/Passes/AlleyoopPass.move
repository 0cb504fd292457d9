# the lob for a dunker
use pass_alleyoop
