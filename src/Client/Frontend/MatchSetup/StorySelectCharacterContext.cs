/// <summary>The screen on which a character is chosen for a stage of the story.</summary>
public sealed class StorySelectCharacterContext() : UIContext(
    24, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/StorySelectCharacter.prefab", ["ZanraGame_Main/BP"]);
