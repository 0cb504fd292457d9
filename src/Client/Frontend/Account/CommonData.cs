/// <summary>What the front end has chosen for the coming match.</summary>
public static partial class CommonData
{
    public static ZanraLobby2Game.StoryGameMode storyGameMode;

    /// <summary>The scene of the story match being played.</summary>
    public static int storyScenceID;

    /// <summary>The scene of the coming match; 0 outside the story.</summary>
    public static int scenceID;

    /// <summary>The runes that the player's character takes into the coming match.</summary>
    public static List<ZanraLobby2Game.RuneDetailInfo> c_crestlist = [];
}
