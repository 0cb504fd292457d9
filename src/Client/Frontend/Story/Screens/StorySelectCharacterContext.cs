/// <summary>The screen on which a character is chosen for a stage of the story.</summary>
public sealed class StorySelectCharacterContext() : UIContext(
    24, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/StorySelectCharacter.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>The stage that is to be played; none for the one that the player has reached.</summary>
    public Story.Story_Stage? Stage { get; init; }

    internal override void Visit() => HttpModule.instance.GetStoryInfo(callBack: reply =>
    {
        ZanraGameStoryDataLoader.LoadStoryMapData();
        ZanraGameStoryDataLoader.ReadProgress(reply);
        UIContextMgr.Push(this);
    });
}
