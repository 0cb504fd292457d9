use pass_alleyoop
