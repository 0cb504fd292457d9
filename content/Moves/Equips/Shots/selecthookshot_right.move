use hookshot
