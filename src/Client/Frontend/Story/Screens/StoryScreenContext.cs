/// <summary>
/// The screen with the chapters and stages of the story. It keeps the player's place through a match.
/// </summary>
public sealed class StoryScreenContext() : UIContext(
    23, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/Story.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>The number of the stage that he looks at.</summary>
    public int Chosen { get; set; }

    /// <summary>The number of the stage that he had reached when he last looked.</summary>
    public int Reached { get; set; }

    internal override void Visit() => Quorra.Util.CallMethod("StoryGlobal", "LoadAndOpen");
}
