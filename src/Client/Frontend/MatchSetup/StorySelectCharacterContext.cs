/// <summary>The screen on which a character is chosen for a stage of the story.</summary>
[StandIn("The choice of a character for the story has no template.")]
public sealed class StorySelectCharacterContext() : UIContext(
    24, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/StorySelectCharacter.prefab", ["ZanraGame_Main/BP"]);
